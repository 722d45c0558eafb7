/** The race, shown on four cards: three simulated opponents answer by themselves, and the player moves on with his levels. */
import { GameData, placeInChapter } from '../../data/index.ts'
import { anyOf, type Node, random } from '../../engine/index.ts'
import { whenResized } from '../../engine/ui/column.ts'
import { MyTimeTool } from '../../framework/index.ts'
import { chapterLevels } from '../../levels/chapterLevels.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { advance } from './chapterRun.ts'
import { type Difficulty, Opponent } from './opponent.ts'
import { PlayerScreen1, RIGHT_SECONDS } from './playerCard.ts'
import { thumbnail } from './thumbnail.ts'

const game = GameData.GetInstance()
/** Where the cards stand; the first is the player's. */
const PLACES = [-251, -56, 112, 280]
/** How good each of the three opponents is. */
const DIFFICULTIES: readonly Difficulty[] = [0, 1, 2]
/** How long a card shows that its racer has come to another level; then he may talk. */
const ENTER_SECONDS = 1.6
const talks = ['通过提示过关了', '玩家跳过该关卡', '提示就是给力']

export class Race {
  readonly cards: readonly PlayerScreen1[]
  /** For each card, the index of its current level in the chapter. */
  private status = PLACES.map(placeInChapter)
  private orders = 0
  private opponents: readonly Opponent[]
  private levels = game.getChallengeLevels()
  private start = game.getChallengeStartLevels()
  /** Since when the race is paused, and how many seconds it was paused before. */
  private pausedAt?: number
  private pausedFor = 0

  constructor(
    private v: baseComponent,
    parent: Node,
    /** Whether the player waits for a part of the game. */
    private isWaiting: () => boolean,
  ) {
    this.cards = PLACES.map((x, card) => new PlayerScreen1(parent, card, x))
    this.opponents = DIFFICULTIES.map((difficulty, i) => this.opponent(i + 1, difficulty))
    for (const [card, { nodeBox }] of this.cards.entries()) {
      nodeBox.active = false
      nodeBox.button = { call: () => this.tell(card) }
      // Thumbnails are taken when the cards first appear, and anew whenever these are resized.
      whenResized(nodeBox, () => this.refresh(card))
    }
    const { onSnapshotsLost } = v.node.stage!
    onSnapshotsLost.add(this.showLevels)
    v.node.attach({ update: () => this.pauseOrResume(), onDestroy: () => onSnapshotsLost.delete(this.showLevels) })
  }

  /** The cards appear, and the opponents start on their first level. */
  initAiGame() {
    const names = [game.getNickName(), ...game.getAiNames()]
    const time = MyTimeTool.getTime()
    for (const [card, screen] of this.cards.entries()) {
      screen.labelName.text = names[card] ?? ''
      screen.nodeBox.active = true
      screen.appear(this.numberOf(card))
    }
    game.setPlayerGameRecord(this.cards.map((_, card) => ({ level: 0, name: names[card] ?? '', time, isPlayer: card === 0 })))
    for (const opponent of this.opponents) opponent.start()
  }

  stop() {
    for (const opponent of this.opponents) opponent.stop()
  }

  /** The opponents stand still while the player cannot play. */
  private pauseOrResume() {
    if (this.isWaiting()) this.pausedAt ??= MyTimeTool.getTime()
    else if (this.pausedAt !== undefined) {
      this.pausedFor += MyTimeTool.getTime() - this.pausedAt
      this.pausedAt = undefined
    }
  }

  /** Shows the player at the next level. */
  enterNext() {
    this.status[0] = placeInChapter()
    this.cards[0]!.enter(this.numberOf(0))
  }

  updateUserInfo() {
    const name = game.getNickName()
    this.cards[0]!.labelName.text = name
    const racer = game.getPlayerGameRecord()[0]
    if (racer) racer.name = name
  }

  /** Time for which the player has put the game away counts: opponents get luckier with it, so he gains nothing by leaving. */
  private time = () => (this.pausedAt ?? MyTimeTool.getTime()) - this.pausedFor

  private numberOf = (card: number) => this.start + this.status[card]! + 1

  private opponent(card: number, difficulty: Difficulty) {
    const { node } = this.v
    return new Opponent(difficulty, {
      every: (seconds, call) =>
        node.every(seconds, () => {
          if (this.pausedAt === undefined) call()
        }),
      time: this.time,
      luck: () => random.next(),
      lead: () => this.status[0]! - this.status[card]!,
      wrong: () => this.cards[card]!.wrong(),
      right: struggled => {
        this.cards[card]!.right()
        node.after(RIGHT_SECONDS, () => this.nextLevelByAi(card, struggled))
      },
    })
  }

  private nextLevelByAi(card: number, struggled: boolean) {
    const screen = this.cards[card]!
    advance(card)
    this.status[card]!++
    if (this.status[card]! >= this.levels.length) screen.finish(++this.orders)
    else {
      screen.enter(this.numberOf(card))
      this.showLevel(card)
      this.opponents[card - 1]!.start()
    }
    this.showTalk(card, struggled)
  }

  private showTalk(card: number, struggled: boolean) {
    const [player, own] = [this.status[0]!, this.status[card]!]
    const isAhead = own === this.levels.length - 1 && own >= player
    if (this.cards[card]!.isTalking || isAhead || !struggled || random.next() >= 0.5) return
    const { nodeBox } = this.cards[card]!
    nodeBox.after(ENTER_SECONDS, () => this.cards[card]!.talk(anyOf(talks)))
  }

  private showLevels = () => {
    for (const card of this.cards.keys()) this.refresh(card)
  }

  /** Refreshes an opponent's level thumbnail, if he is still in the race. */
  private refresh(card: number) {
    if (card > 0 && this.cards[card]!.nodeBox.active && this.status[card]! < this.levels.length) this.showLevel(card)
  }

  /** Shows the thumbnail of an opponent's level as soon as the level is loaded, unless the opponent has moved on by then. */
  private showLevel(card: number) {
    const index = this.status[card]!
    const number = this.levels[index]!
    const show = () => {
      const { node } = this.v
      if (node.removed || !node.stage || this.status[card] !== index) return
      const screen = this.cards[card]!
      screen.picture = thumbnail(node.stage, chapterLevels.atHand(number), screen.pictureSize)
    }
    show()
    if (!chapterLevels.atHand(number)) void chapterLevels.prefetch(number).then(show)
  }

  /** A tap on a card tells how its player is doing. */
  private tell(card: number) {
    const { labelName, labelLevel } = this.cards[card]!
    const isThrough = this.status[card]! >= this.levels.length
    this.v.baseBtnClick()
    this.v.showTipsUI(
      isThrough ? `${labelLevel.text}全部通过获得${labelName.text}` : `${labelName.text}正在答第${this.numberOf(card)}题`,
    )
  }
}
