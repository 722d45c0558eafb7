/** The rank of the class, and how far it is to the next. It only shows what is booked elsewhere; a new rank is celebrated. */
import { picture, text } from '../../art/scene.ts'
import { confetti, rankBar, setProgress } from '../../art/ui/index.ts'
import { Cfg, ClassroomData } from '../../data/index.ts'
import { build, fadeTo, moveBy, moveTo, type Node, type NodesOf, removeSelf, repeat, turnTo } from '../../engine/index.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { RootCtl } from '../../shell/RootCtl.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { medalEvents, rankOf } from '../classMedals.ts'
import { type Part, part } from '../part.ts'
import { FLIGHT } from './classroom_medalNode.ts'

const badges = Cfg.ClassRoomLevel.rows.map(({ badge }) => badge)
const signs = badges.map(badge => picture(badge, 54))

const scene = {
  bar: rankBar('seedling', '幼苗班', 0, 0, { width: 236, area: [236, 88] }),
  nodeUpGrade: text('恭喜升级', 0, 0, 44, { colour: '#e2632f', hidden: true }),
}

const currentRank = () => rankOf(ClassroomData.GetInstance().getClassRoomExp())

class RankBar {
  /** The rank that the bar shows, and how much of it is filled. */
  private rank = currentRank()
  private fill = 0
  private isCelebrating = false

  constructor(
    private v: baseComponent,
    private n: NodesOf<typeof scene>,
  ) {
    v.onShow(() => this.showNow())
    v.node.attach({ update: seconds => this.creep(seconds) })
    v.listen(medalEvents.add, medals => this.tell(medals))
    v.listen(medalEvents.take, medals => this.tell(-medals))
  }

  private showNow() {
    this.rank = currentRank()
    this.fill = this.rank.fraction
    this.showRank()
  }

  private showRank() {
    const { id, classname } = this.rank.reached
    this.n.bar.part('#icon').show(signs[id - 1]!)
    setProgress(this.n.bar, this.fill, classname)
  }

  /** The bar moves by 1 % in 0.01 s towards the newest experience; for a new rank it fills up first. */
  private creep(seconds: number) {
    const { reached, fraction } = currentRank()
    const isRising = reached.id > this.rank.reached.id
    const goal = isRising ? 1 : fraction
    if (this.isCelebrating || (this.fill === goal && !isRising)) return
    this.fill = this.fill < goal ? Math.min(goal, this.fill + seconds) : Math.max(goal, this.fill - seconds)
    setProgress(this.n.bar, this.fill)
    if (isRising && this.fill === 1) this.celebrate()
  }

  private celebrate() {
    const { v, n } = this
    this.isCelebrating = true
    this.rank = currentRank()
    this.fill = 0
    this.showRank()
    n.bar.active = false
    n.nodeUpGrade.set({ active: true, opacity: 255, y: 0 })
    n.nodeUpGrade.run(moveTo(0, 12, 1.5), fadeTo(0, 0.3))
    const { shower } = build({ shower: confetti(0, 40) }, v.node)
    v.node.after(1.8, () => {
      shower.remove()
      n.nodeUpGrade.active = false
      n.bar.active = true
      n.bar.run(repeat(3, turnTo(20, 0.2), turnTo(-20, 0.2)), turnTo(0, 0.1))
      this.isCelebrating = false
    })
  }

  /** The classroom listens to these events first, so it has already booked the medals. */
  private tell(medals: number) {
    const { node } = this.v
    if (!node.activeInTree || medals === 0 || currentRank().reached.id !== this.rank.reached.id) return
    if (medals < 0) floatUp(node, String(medals), '#d8433b')
    else node.after(FLIGHT, () => floatUp(node, `+${medals}`, '#2c9b50'))
  }
}

function floatUp(parent: Node, words: string, colour: string) {
  const { medal } = build({ medal: text(words, 84, -8, 42, { colour }) }, parent)
  medal.run(moveBy(0, 22, 0.8), fadeTo(0, 0.3), removeSelf)
}

/** The bar in sight is the one to which rewards fly. */
function register(v: baseComponent, spriteIcon: Node) {
  const rootCtl = RootCtl.GetInstance()
  const bar = { spriteIcon }
  v.onShow(() => {
    rootCtl.classroom_classLevel = bar
  })
  v.onHide(() => {
    if (rootCtl.classroom_classLevel === bar) rootCtl.classroom_classLevel = undefined
  })
}

const bar = part(scene, (v, n) => {
  register(v, n.bar.part('#icon'))
  new RankBar(v, n)
  v.click(n.bar, () => UIManage.GetInstance().showUI(uiPath.uiName.popupClassRoomLevelList, v.node.stage!.top))
})

export const classLevel: Part = { ...bar, art: [...bar.art, ...badges] }
