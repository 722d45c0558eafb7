/** The rank of the class, and how far it is to the next. It only shows what is booked elsewhere; a new rank is celebrated. */
import { picture, text } from '../../art/scene.ts'
import { confetti, rankBar, setProgress } from '../../art/ui/index.ts'
import { Cfg, ClassroomData } from '../../data/index.ts'
import { build, fadeTo, moveBy, moveTo, removeSelf, repeat, turnTo } from '../../engine/index.ts'
import { RootCtl } from '../../shell/RootCtl.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { medalEvents, rankOf } from '../classMedals.ts'
import { type Part, part } from '../part.ts'

const badges = Cfg.ClassRoomLevel.filter({}).map(({ badge }) => badge)
const signs = badges.map(badge => picture(badge, 54))

const bar = part(
  {
    bar: rankBar('seedling', '幼苗班', 0, 0, { width: 236, area: [236, 88] }),
    nodeUpGrade: text('恭喜升级', 0, 0, 44, { colour: '#e2632f', hidden: true }),
  },
  (v, n) => {
    const icon = n.bar.child('#icon')!
    const registration = { spriteIcon: icon }
    const rootCtl = RootCtl.GetInstance()
    const now = () => rankOf(ClassroomData.GetInstance().getClassRoomExp())
    let rank = now()
    let fill = rank.share
    let isCelebrating = false

    function showRank() {
      icon.show(signs[rank.reached.id - 1]!)
      setProgress(n.bar, fill, rank.reached.classname)
    }

    function celebrate() {
      isCelebrating = true
      rank = now()
      fill = 0
      showRank()
      n.bar.active = false
      n.nodeUpGrade.set({ active: true, opacity: 255, y: 0 })
      n.nodeUpGrade.run(moveTo(0, 12, 1.5), fadeTo(0, 0.3))
      const shower = build({ '#confetti': confetti(0, 40), end: text('', 0, 0, 1) }, v.node)
      v.node.after(1.8, () => {
        shower.end.remove()
        v.node.child('#confetti')?.remove()
        n.nodeUpGrade.active = false
        n.bar.active = true
        n.bar.run(repeat(3, turnTo(20, 0.2), turnTo(-20, 0.2)), turnTo(0, 0.1))
        isCelebrating = false
      })
    }

    function rise(medals: number) {
      const [words, colour] = medals < 0 ? [String(medals), '#d8433b'] : [`+${medals}`, '#2c9b50']
      const { medal } = build({ medal: text(words, 84, -8, 42, { colour }) }, v.node)
      medal.run(moveBy(0, 22, 0.8), fadeTo(0, 0.3), removeSelf)
    }

    v.node.attach({
      onEnable() {
        rootCtl.classroom_classLevel = registration
        rank = now()
        fill = rank.share
        showRank()
      },
      onDisable() {
        if (rootCtl.classroom_classLevel === registration) rootCtl.classroom_classLevel = undefined
      },
      /** The bar moves by 1 % in 0.01 s towards the newest experience; for a new rank it fills up first. */
      update(seconds) {
        const { reached, share } = now()
        const gains = reached.id > rank.reached.id
        const goal = gains ? 1 : share
        if (isCelebrating || (fill === goal && !gains)) return
        fill = fill < goal ? Math.min(goal, fill + seconds) : Math.max(goal, fill - seconds)
        setProgress(n.bar, fill)
        if (gains && fill === 1) celebrate()
      },
    })
    // The classroom listens to these events first, so it has already booked the medals when `told` runs.
    const told = (change: number) => {
      if (v.node.activeInTree && change !== 0 && now().reached.id === rank.reached.id) rise(change)
    }
    v.listen(medalEvents.add, told)
    v.listen(medalEvents.take, count => told(-count))
    v.click(n.bar, () => UIManage.GetInstance().showUI(uiPath.uiName.popupClassRoomLevelList, v.node.stage!.top))
  },
)

export const classLevel: Part = { ...bar, art: [...bar.art, ...badges] }
