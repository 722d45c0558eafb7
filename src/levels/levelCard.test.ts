import { expect, test } from 'vitest'
import { build, Node, type Scene, Stage } from '../engine/index.ts'
import { anywhere, ClickEvent, group, level, overCard, pic, place } from './kit/index.ts'
import { noTexts } from './kit/test/play.ts'
import { enterCard, LEVEL_OFFSET, levelPaper } from './levelCard.ts'

const FLOOR = 200

/** Opens a level on the card of a tall phone, whose floor goes on below the scene. */
function show(options: { cropped?: boolean } = {}) {
  const stage = new Stage(1800)
  const card = stage.top.add(new Node('card'))
  build(
    levelPaper(tell => node => tell(node, FLOOR)),
    card,
  )
  const nodes = {
    here: place('classroom'),
    next: place('park'),
    far: place('meadow'),
    ball: pic('basketball', 0, -440, 120),
  }
  const file = level(0, ClickEvent, { ...noTexts, ...options, nodes, solve: () => {}, fail: 'none' }, (l, n) => l.drag(n.ball))
  const { root } = file.open(card.part('nodeContainer'))
  stage.step()
  const grounds = () => {
    stage.step()
    const shown = card.part('#floor').children.filter(ground => ground.visible)
    return shown.map(({ x, opacity, look }) => [look?.kind === 'picture' && look.art, Math.round(x), Math.round(opacity)])
  }
  return { stage, root, grounds, at: (name: string) => root.part(name) }
}

test('what was put down across the foot of the scene can be taken up by either end, unless the level hides something there', () => {
  const below = (stage: Stage) => stage.hit({ x: 375, y: stage.height / 2 - LEVEL_OFFSET - 480 })?.name
  expect([below(show().stage), below(show({ cropped: true }).stage)]).toEqual(['ball', '#bare'])
})

test('who may touch the card anywhere may do so on its floor, too', () => {
  const { stage, root } = show()
  build({ pad: anywhere() }, root).pad.on('start', () => {})
  expect(stage.hit({ x: 60, y: stage.height / 2 - LEVEL_OFFSET - 600 })?.name).toBe('pad')
})

test('a level appears from under a cover, and nothing of it is translucent meanwhile', () => {
  const stage = new Stage()
  const card = stage.top.add(new Node('card'))
  build(levelPaper(), card)
  const [window, cover] = [card.part('nodeContainer'), card.part('#cover')]
  const faintest = (node: Node): number => Math.min(node.opacity, ...node.children.map(faintest))
  const day = place('meadow', { ground: -150 })
  /** The looks of the cover, and the least opacity of anything in the level or around it. */
  const enter = (scene: Scene) => {
    enterCard(window, () => build({ scene: group(0, -LEVEL_OFFSET, { children: scene }) }, window))
    const looks = cover.children.map(({ look }) => (look?.kind === 'picture' ? look.art : look?.kind))
    const seen = []
    for (let i = 0; i < 30; i++) {
      seen.push(faintest(window), card.opacity, stage.top.opacity)
      stage.step()
    }
    expect(cover.children).toEqual([])
    return [Math.min(...seen), ...looks]
  }
  expect(enter({ day })).toEqual([255, 'shapes'])
  expect(enter({ day, ball: pic('basketball', 0, 0, 120) })).toEqual([255, 'place/meadow'])
  expect(enter({ night: place('night'), day })).toEqual([255, 'place/meadow'])
  expect(enter({ day, next: group(702, 0, { children: { park: place('park') } }) }), 'the scene scrolls').toEqual([
    255,
    'place/meadow',
  ])
  const half = group(0, 0, { mask: { shapes: [{ circle: [0, 0, 200] }] }, children: { night: place('night') } })
  expect(enter({ day, half }), 'the bare backdrop would flash up').toEqual([255])
  expect(enter({ day, shade: overCard('#17163f', { opacity: 165 }) }), 'so it would under a shade').toEqual([165])
})

test('on the floor every backdrop goes on that is seen at the foot of the scene, as faint as it is', () => {
  const { grounds, at } = show()
  expect(grounds(), 'the others are covered').toEqual([['place/meadow', 0, 255]])
  at('far').opacity = 51
  expect(grounds(), 'day turns into night').toEqual([
    ['place/park', 0, 255],
    ['place/meadow', 0, 51],
  ])
  at('far').opacity = 255
  at('here').x = -500
  at('next').x = 202
  at('far').x = 500
  expect(grounds(), 'the scene scrolls').toEqual([
    ['place/classroom', -500, 255],
    ['place/park', 202, 255],
    ['place/meadow', 500, 255],
  ])
})
