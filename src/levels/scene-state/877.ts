import {
  answerButtons,
  area,
  bubble,
  easeIn,
  fadeIn,
  forever,
  group,
  level,
  minds,
  moveTo,
  par,
  person,
  pic,
  picture,
  place,
  quipsAtTouch,
  rightMark,
  SceneState,
  scaleTo,
  v,
} from '../kit/index.ts'

const heart = (x: number, y: number, size: number) => pic('red-heart', x, y, size)

export default level(
  877,
  SceneState,
  {
    title: '怎样才能让宇宙和平？',
    nodes: {
      moon: place('space', { ground: -205 }),
      championNode: person('champion', { pose: 'fight' }, -230, -75, 280, {
        frames: [{ pose: 'hug', face: 'laugh' }],
        children: { besideHero: area(110, 0, 200, 250) },
      }),
      monsterNode: pic('monster-purple', 230, -90, 250, {
        frames: [picture('monster-purple-happy', 250)],
        children: { besideMonster: area(-110, 0, 200, 250) },
      }),
      textNode: bubble('决斗吧！', -205, 110, { by: 'championNode' }),
      wish: bubble('其实想抱抱……', 215, 75, { by: 'monsterNode', size: 28 }),
      loveNode: group(15, 130, {
        hidden: true,
        children: { '#hearts': [heart(-70, -10, 54), heart(0, 30, 84), heart(70, -10, 54)] },
      }),
      ...answerButtons(['消灭怪兽', '英雄被打败', '毁灭地球'], '和平条约', { letter: 40 }),
      paperNode: pic('treaty', 0, -50, 360, {
        hidden: true,
        z: 10,
        children: { sealNode: pic('star-seal', 70, -105, 90, { hidden: true }) },
      }),
      rightNode: rightMark(-250, 40),
    },
    hint: '他们俩只差一个拥抱的距离。',
    answer: '把英雄拖到怪兽身边，让他们抱一抱。',
    caption: '没有什么是一个抱抱解决不了的。',
    solve: (f, n) => f.drag(n.championNode, n.monsterNode),
    fail: (f, n) => f.tap(n.btn1),
  },
  (l, n) => {
    const { championNode: hero, monsterNode: monster, loveNode: love, paperNode: paper, sealNode: seal } = n
    minds(l, monster, '别打架嘛……')
    quipsAtTouch(l, n.videoBtnNode, monster, '我不识字……')
    l.setTouch(
      hero,
      [monster, n.besideMonster].map(on => ({ on, run: makeFriends })),
      { axis: 'x' },
    )
    l.setTouch(
      monster,
      [hero, n.besideHero].map(on => ({ on, run: makeFriends })),
      { axis: 'x' },
    )
    l.tap(
      n.videoBtnNode,
      l.video(n.videoBtnNode, () => {
        l.isEnd = true
        l.clickMusic()
        n.textNode.active = n.wish.active = false
        l.appear(paper)
        l.after(0.3, () => {
          seal.active = true
          seal.scale = 3
          seal.opacity = 50
          seal.run(par(scaleTo(1, 0.3, easeIn(3)), fadeIn(0.3)))
        })
        l.after(0.6, () => {
          l.sound('stamp')
          hero.frame(1)
          monster.frame(1)
        })
        l.after(1, () => l.playRightAction(paper, v(-35, -65)))
      }),
    )

    function makeFriends() {
      l.isEnd = true
      n.textNode.active = n.wish.active = false
      l.clickMusic()
      hero.run(moveTo(-85, hero.y, 0.2))
      monster.run(moveTo(105, monster.y, 0.2))
      l.at({
        0.2() {
          l.sound('kiss')
          hero.frame(1)
          monster.frame(1)
          love.active = true
          love.run(forever(l.pulse(1.2, { seconds: 0.6 })))
        },
        0.7() {
          hero.run(l.hop(2, { seconds: 0.4 }))
          monster.run(l.hop(2, { seconds: 0.4, silent: true }))
        },
        1.4: () => l.playRightAction(),
      })
    }
  },
)
