/** A racer's card above the level: shows which level he is at, whether he answers right or wrong, and what he says. */
import { BADGE, INK, PAPER } from '../../art/palette.ts'
import { area, box, bubble, drawing, pic, picture, text } from '../../art/scene.ts'
import { badge, card, cardLook, setLabel } from '../../art/ui/index.ts'
import {
  backOut,
  build,
  call,
  fadeIn,
  fadeOut,
  fadeTo,
  type Look,
  moveBy,
  type Node,
  putAt,
  scaleTo,
  turnTo,
  wait,
} from '../../engine/index.ts'
import { common } from '../../framework/index.ts'
import { isArtLoaded } from '../../shell/waitForArt.ts'
import { aboveLevel } from './playRows.ts'
import { HEAD, headOf, type Mood } from './racers.ts'

const HEIGHT = 152
/** Size of the thumbnail of an opponent's level, beside his face. */
const LEVEL_PICTURE = { width: 68, height: 78 }
/** The frame of that thumbnail. */
const WINDOW = { fill: '#d8ecf7', round: 18 }
/** The most by which the cards grow on tall screens. */
const MAX_GROWTH = 56
/** The white disc with an opponent's face. */
const FACE = { x: -36, y: 31, radius: 31 }
/** The y of an opponent's name. */
const NAME_Y = -31
/** Where his final rank stands, under the medal that replaces the thumbnail. */
const RANK = { x: 35, y: 4 }
const medals = (['1st-place-medal', '2nd-place-medal', '3rd-place-medal', 'sports-medal'] as const).map(art => picture(art, 50))
const numerals = ['一', '二', '三', '四']
export const placeText = (place: number) => `第${numerals[Math.min(place, 4) - 1]}名`
/** Where the hidden tick waits, below the card, for a right answer. */
const RIGHT_HOME = [1, -140] as const
/** How long a right answer is shown before the level is passed. */
export const RIGHT_SECONDS = 0.65

const hidden = { hidden: true } as const
const plain = { outlineWidth: 0 }

/** The player's card has a large head in place of a face beside a thumbnail. */
const player = {
  width: 204,
  fill: '#fff3c4',
  head: { x: 0, y: 25, size: 100 },
  name: { y: -36, size: 28 },
  level: { width: 92, size: 32 },
  thumbnail: hidden,
  disc: hidden,
}
const opponent = {
  width: 152,
  fill: PAPER,
  head: { x: FACE.x, y: FACE.y + 2, size: 56 },
  name: { y: NAME_Y, size: 26 },
  level: { width: 74, size: 26 },
  thumbnail: WINDOW,
  disc: {},
}
const styleOf = (index: number) => (index === 0 ? player : opponent)

const scene = (index: number, x: number) => {
  const { width, head, name, level, thumbnail, disc } = styleOf(index)
  const mayRename = index === 0 && !common.getConditionByTag('isAuditing')
  return {
    nodeBox: card({
      x,
      width,
      height: HEIGHT,
      area: [width, HEIGHT + 20],
      children: {
        levelFrame: box(35, 31, LEVEL_PICTURE.width, LEVEL_PICTURE.height, {
          ...thumbnail,
          children: { spriteLevel: area(0, 0, LEVEL_PICTURE.width, LEVEL_PICTURE.height) },
        }),
        '#face': drawing([{ circle: [0, 0, FACE.radius], fill: PAPER, stroke: INK, width: 4 }], FACE.x, FACE.y, [66, 66], disc),
        spriteOrder: pic('1st-place-medal', 35, 43, 50, hidden),
        labelLevel: text('', 0, NAME_Y, 26, { ...hidden, ...plain }),
        nodeHead: pic(headOf(index), head.x, head.y, head.size),
        labelName: text('', 0, name.y, name.size, plain),
        rename: area(0, -40, width, 84, {
          ...(mayRename ? { button: ['editNameHandle'] } : hidden),
          children: { '#pencil': pic('pencil', 80, 6, 30) },
        }),
        nodeNowLevel: badge('1', 0, -HEIGHT / 2 - 2, level),
        nodeNextLevel: box(0, 26, width - 4, 84, {
          fill: BADGE,
          line: INK,
          round: 20,
          opacity: 0,
          ...hidden,
          children: { labelNextLevel: text('', 0, 0, 28, { align: 'center', lineHeight: 36, outline: BADGE, outlineWidth: 0 }) },
        }),
        nodeRight: pic('right-mark', ...RIGHT_HOME, 84, hidden),
        nodeError: pic('wrong-mark', 0, 16, 84, hidden),
        nodeFinish: area(0, 0, 0, 0, hidden),
        nodeTalk: bubble('通过提示\n过关了', 0, 62, { size: 26, ...hidden }),
      },
    }),
  }
}

const ground = (index: number, height: number) => cardLook({ ...styleOf(index), height })

export class PlayerScreen1 {
  private n
  private mood = () => {}
  private more = 0

  constructor(
    parent: Node,
    private index: number,
    x: number,
  ) {
    this.n = build(scene(index, x), parent)
    const minHeight = aboveLevel.parts.race.height
    aboveLevel.place('race', (_, { height }) => this.grow(Math.min(MAX_GROWTH, (height - minHeight) / 2)))(this.nodeBox)
  }

  /** Makes the card taller by `more`: the thumbnail or the player's head grows, and what is below it moves down. */
  private grow(more: number) {
    const { nodeBox, levelFrame, nodeHead, labelName, labelLevel, nodeNowLevel, rename } = this.n
    const down = (this.more - more) / 2
    this.more = more
    nodeBox.show(ground(this.index, HEIGHT + more))
    nodeBox.height = HEIGHT + more
    nodeBox.area = [nodeBox.width, HEIGHT + more + 20]
    for (const node of [labelLevel, labelName, nodeNowLevel, rename]) node.y += down
    if (this.index === 0) nodeHead.width = nodeHead.height = player.head.size + more * 0.7
    else levelFrame.show(box(0, 0, LEVEL_PICTURE.width, this.pictureSize.height, WINDOW).look)
  }

  get pictureSize() {
    return { width: LEVEL_PICTURE.width, height: LEVEL_PICTURE.height + this.more }
  }

  get nodeBox() {
    return this.n.nodeBox
  }
  get labelName() {
    return this.n.labelName
  }
  get labelLevel() {
    return this.n.labelLevel
  }
  get isTalking() {
    return this.n.nodeTalk.active
  }

  /** Pops the card up, a moment after the one to its left. */
  appear(level: number) {
    const { nodeBox, nodeNowLevel } = this.n
    setLabel(nodeNowLevel, level)
    nodeBox.scale = 0
    nodeBox.run(wait(0.05 * this.index), scaleTo(1.2, 0.2), scaleTo(1, 0.1))
  }

  /** Stops whatever the card was showing. */
  reset() {
    const { nodeBox, nodeRight, nodeError, nodeFinish } = this.n
    for (const node of [nodeBox, nodeRight, nodeError]) node.stop()
    for (const node of [nodeRight, nodeError, nodeFinish]) node.active = false
    nodeRight.at(...RIGHT_HOME)
    nodeBox.scale = 1
    nodeBox.angle = 0
  }

  /** The thumbnail of the level that an opponent is at. */
  set picture(look: Look | null) {
    const { spriteLevel } = this.n
    spriteLevel.height = this.pictureSize.height
    spriteLevel.show(look)
  }

  /** Shows that the racer has come to another level. */
  enter(level: number) {
    const { nodeNowLevel, nodeNextLevel, labelNextLevel } = this.n
    setLabel(nodeNowLevel, level)
    nodeNowLevel.run(scaleTo(1.35, 0.12), scaleTo(1, 0.2, backOut))
    labelNextLevel.text = `进入\n第${level}关`
    nodeNextLevel.stop()
    nodeNextLevel.active = true
    nodeNextLevel.opacity = 0
    nodeNextLevel.run(fadeIn(0.3), wait(1), fadeOut(0.3))
  }

  right() {
    const { nodeBox, nodeRight } = this.n
    this.reset()
    this.feel('right', 1.2)
    nodeBox.run(scaleTo(1.3, 0.15), scaleTo(1, 0.15))
    nodeRight.active = true
    nodeRight.run(
      moveBy(0, 120, 0.15),
      wait(0.5),
      putAt(...RIGHT_HOME),
      call(() => {
        nodeRight.active = false
      }),
    )
  }

  wrong() {
    const { nodeBox, nodeError } = this.n
    this.reset()
    this.feel('wrong', 1)
    nodeError.active = true
    nodeBox.run(...[4, 0, -4, 0, 4, 0, -4, 0].map(angle => turnTo(angle, 0.05)))
    nodeError.run(
      wait(1),
      call(() => {
        nodeError.active = false
      }),
    )
  }

  private feel(mood: Mood, seconds: number) {
    const { nodeHead, nodeBox } = this.n
    const look = (one: Mood) => {
      const head = headOf(this.index, one)
      // The new face may still be loading on a slow network: then the old one stays.
      if (one === 'calm' || isArtLoaded([head])) nodeHead.show(picture(head, HEAD))
    }
    this.mood()
    look(mood)
    this.mood = nodeBox.after(seconds, () => look('calm'))
  }

  talk(words: string) {
    const { nodeTalk } = this.n
    nodeTalk.part('#words').restyle({ text: words, wrap: 110 })
    nodeTalk.stop()
    nodeTalk.active = true
    nodeTalk.opacity = 0
    nodeTalk.run(
      fadeIn(0.2),
      wait(2),
      fadeTo(0, 0.2),
      call(() => {
        nodeTalk.active = false
      }),
    )
  }

  /** Shows that an opponent has finished the chapter. */
  finish(place: number) {
    const { labelLevel, labelName, spriteOrder, nodeNowLevel } = this.n
    this.reset()
    this.picture = null
    labelLevel.text = labelName.text
    labelLevel.active = true
    labelName.text = placeText(place)
    labelName.pos = RANK
    labelName.scale = 0.85
    spriteOrder.show(medals[Math.min(place, 4) - 1]!)
    spriteOrder.active = true
    spriteOrder.scale = 0
    spriteOrder.run(scaleTo(1.3, 0.2), scaleTo(1, 0.15))
    setLabel(nodeNowLevel, '完成')
  }
}
