import { area, box, drawing, level, person, pic, place, SlotMark, text, v } from '../kit/index.ts'

const dishes = [
  { art: 'roast-duck', name: '烤鸭', x: -225, y: 120 },
  { art: 'hot-pot', name: '麻辣火锅', x: 225, y: 120 },
  { art: 'meat-bun', name: '肉夹馍', x: -225, y: -88 },
  { art: 'steaming-bowl', name: '牛肉拉面', x: 225, y: -88 },
] as const

const cloth = [
  { box: [-42, -52, 8, 104], round: 4, fill: '#8f5a2c' },
  { box: [-34, -12, 84, 62], round: 6, fill: '#f2625a' },
  { box: [-28, -6, 72, 50], round: 4, fill: '#fffdf5' },
] as const
const flag = (label: string, i: number) =>
  drawing(cloth, -255 + (i % 4) * 170, i < 4 ? -268 : -380, [100, 104], {
    children: { '#label': text(label, 8, 19, 42, { outlineWidth: 0 }) },
  })

export default level(
  1084,
  SlotMark,
  {
    title: '给每道菜插上家乡的旗！',
    nodes: {
      restaurant: place('plain-yellow'),
      foodNode: dishes.map(({ art, x, y }) => pic(art, x, y, 165)),
      '#names': dishes.map(({ name, x, y }) => text(name, x, y - 82, 32)),
      chef: person('chef', { pose: 'shrug' }, 0, -30, 300, { frames: [{ pose: 'hug', face: 'laugh' }] }),
      // Drop zones, each a dish with its name. The anchor, at the dish's right edge, is where the flag then stands.
      places: dishes.map(({ x, y }) => area(x + 50, y + 50, 180, 195, { anchor: [140 / 180, 165 / 195] })),
      '#tray': box(0, -322, 684, 232, { fill: '#fffdf4', line: '#e6c48a', lineWidth: 5, round: 26 }),
      flagNode: [...'湘蒙陕豫甘京川赣'].map(flag),
    },
    hint: '烤鸭是首都的，拉面要往兰州找。',
    answer: '烤鸭插“京”，火锅插“川”，肉夹馍插“陕”，牛肉拉面插“甘”。',
    caption: '吃遍四方，先看旗。',
    solve(f, n) {
      for (const [dish, flag] of [5, 6, 2, 4].entries()) f.drag(n.flagNode[flag]!, n.places[dish]!)
    },
    fail: 'none',
  },
  (l, n) => {
    l.board({
      slots: n.places,
      marks: n.flagNode,
      patient: true,
      point: v(0, -380),
      states: [1, 2, 3, 4, 5, 6, 7, 8],
      answer: [6, 7, 3, 5],
      solved() {
        l.sound('yummy')
        n.chef.frame(1)
        for (const dish of n.foodNode) dish.run(l.pulse(1.1, { times: 2, seconds: 0.2 }))
        l.after(0.4, () => l.playRightAction(l.root, v(85, -325)))
      },
    })
  },
)
