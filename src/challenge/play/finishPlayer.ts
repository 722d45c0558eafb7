/** The podium at the end of a race: four blocks, on which the player's figure climbs to its rank past the other racers. */
import { BADGE, INK, PAPER } from '../../art/palette.ts'
import { drawing, pic, picture, pictureSize, text } from '../../art/scene.ts'
import { badge, darker, rimOf, setLabel, shine } from '../../art/ui/index.ts'
import { build, call, forever, jumpTo, moveTo, Node, par, type Spec, scaleTo, seq, turnBy, wait } from '../../engine/index.ts'
import { AudioManager } from '../../framework/index.ts'
import { placeText } from './playerCard.ts'
import { climb, type Ranked } from './podium.ts'
import { FIGURE, figureOf, type Stance } from './racers.ts'

const WIDTH = 148
const FLOOR_Y = -263
const TAGS_Y = -270
/** `grows`: the fraction of a tall screen's extra height by which the block grows. */
const blocks = [
  { x: -234, height: 250, grows: 0.85, fill: '#ffc83a' },
  { x: -78, height: 204, grows: 0.7, fill: '#9cc4f2' },
  { x: 78, height: 164, grows: 0.55, fill: '#f2a877' },
  { x: 234, height: 128, grows: 0.4, fill: '#cdbcec' },
] as const
/** The fraction of a tall screen's extra height by which the figures grow. */
const GROWTH = 0.13
const stances: Stance[] = ['first', 'second', 'third', 'fourth']
const signs = ['1st-place-medal', '2nd-place-medal', '3rd-place-medal'] as const

const block = (order: number, more = 0): Spec => {
  const { x, fill, grows, height: minHeight } = blocks[order - 1]!
  const height = minHeight + more * grows
  const sign = signs[order - 1]
  return drawing(
    [
      { box: [-WIDTH / 2, -height / 2, WIDTH, height], round: 20, fill, stroke: INK, width: 4 },
      { box: [WIDTH / 2 - 26, -height / 2 + 6, 22, height - 46], round: 8, fill: darker(fill, 0.12) },
      { box: [-WIDTH / 2 + 3, height / 2 - 35, WIDTH - 6, 32], round: 16, fill: PAPER, alpha: 0.45 },
    ],
    x,
    FLOOR_Y + height / 2,
    [WIDTH, height],
    {
      children: {
        '#order': text(placeText(order), 0, height / 2 - 60, 36, { colour: PAPER, outline: rimOf(fill), outlineWidth: 8 }),
        ...(sign && { '#medal': pic(sign, 0, height / 2 - 122, order === 1 ? 84 : 62) }),
      },
    },
  )
}

/** The four blocks and the racers on them, as high as the screen allows. */
export class Podium {
  players: readonly game_finishPlayer[] = []
  private blocks: Node
  private more = 0

  constructor(private parent: Node) {
    this.blocks = parent.add(new Node('blocks'))
    this.grow(0)
  }

  enter(racers: readonly Ranked[]) {
    this.players = racers.map(racer => new game_finishPlayer(this, this.parent, racer))
    return this.players
  }

  feet(order: number) {
    const { height, grows } = blocks[order - 1]!
    return FLOOR_Y + height + this.more * grows - 16
  }

  /** The height of the figures. */
  get size() {
    return FIGURE + this.more * GROWTH
  }

  /** Makes the podium taller; a figure that is climbing goes on from its new height. */
  grow(more: number) {
    for (const { figure, order } of this.players) figure.y -= this.feet(order)
    this.more = more
    for (const player of this.players) player.stand()
    for (const { figure, order } of this.players) figure.y += this.feet(order)
    this.blocks.removeChildren()
    build({ blocks: blocks.map((_, i) => block(i + 1, more)) }, this.blocks)
  }
}

export class game_finishPlayer {
  readonly realOrder: number
  order: number
  readonly figure: Node
  private tag: Node
  private cup: Node

  constructor(
    private podium: Podium,
    parent: Node,
    readonly racer: Ranked,
  ) {
    this.realOrder = racer.realOrder
    this.order = racer.order
    const { x } = blocks[this.order - 1]!
    const nodes = build(
      {
        figure: pic(figureOf(racer.card, 'third'), x, 0, FIGURE, {
          anchor: [0.5, 0],
          breathes: true,
          children: { cup: pic('trophy', 15, 150, 84, { hidden: true }) },
        }),
        tag: badge('', x, TAGS_Y, { width: 136, size: 30, fill: racer.isPlayer ? BADGE : PAPER }),
      },
      parent,
    )
    this.figure = nodes.figure
    this.tag = nodes.tag
    this.cup = nodes.cup
    this.figure.y = podium.feet(this.order)
    this.stand()
    setLabel(this.tag, racer.name)
    if (racer.isPlayer) this.standOut(parent)
  }

  get words() {
    return `${this.racer.name}${placeText(this.order)}`
  }
  /** The nodes that can be tapped. */
  get nodes() {
    return [this.figure, this.tag]
  }

  stand() {
    const art = figureOf(this.racer.card, stances[this.order - 1]!)
    const [width, height] = pictureSize(art, this.podium.size)
    this.figure.show(picture(art, this.podium.size, true))
    this.figure.set({ width, height })
  }

  /** Light follows the player's own figure, so that he finds himself at once. */
  private standOut(parent: Node) {
    const { figure } = this
    const { light } = build({ light: shine(figure.x, figure.y, 150, '#ffffff') }, parent)
    light.z = -1
    light.run(forever(turnBy(360, 12)))
    light.attach({ update: () => void light.at(figure.x, figure.y + figure.height / 2) })
  }

  private go(order: number, ...before: Parameters<typeof seq>) {
    const { x } = blocks[order - 1]!
    this.order = order
    this.tag.run(wait(0.15), moveTo(x, TAGS_Y, 0.3))
    return seq(
      ...before,
      jumpTo(x, this.podium.feet(order), 0.3, { height: 60 }),
      call(() => this.stand()),
    )
  }

  /** The player climbs over all whom he has beaten, then the winner gets the cup. */
  runHandle(others: readonly game_finishPlayer[]) {
    for (const node of this.nodes) node.z = 99
    const steps = climb(this.racer).map(order =>
      call(() => {
        const other = others.find(one => one !== this && one.order === order)!
        const from = this.order
        other.figure.run(other.go(from, scaleTo(1.1, 0.15)), scaleTo(1, 0.15))
        AudioManager.PlayEffect('a_huadong')
        this.figure.run(this.go(order, wait(0.15)))
      }),
    )
    const winner = others.find(one => one.realOrder === 1)!
    this.figure.run(
      ...steps.flatMap(step => [step, wait(0.7)]),
      call(() => {
        winner.cupRunHandle()
        this.figure.run(forever(wait(3), wobble))
      }),
    )
  }

  private cupRunHandle() {
    const { cup } = this
    // In front of the second, whose head and waving hand would hide the cup.
    this.figure.z = 100
    cup.active = true
    cup.scale = 1.3
    cup.run(
      par(scaleTo(1, 0.5), moveTo(64, 150, 0.5), turnBy(360, 0.5)),
      call(() => this.racer.isPlayer && AudioManager.PlayEffect('a_successBg')),
      wobble,
    )
  }
}

const wobble = seq(...[10, -10, -10, 10, 10, -10, -10, 10].map(degrees => turnBy(degrees, 0.05)))
