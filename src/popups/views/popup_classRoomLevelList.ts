/** The ranks that a class can reach, with that of the player's class marked. */
import { INK, SOFT_INK } from '../../art/palette.ts'
import { area, pic, picture, text } from '../../art/scene.ts'
import { card, cardLook, dim, panel, ribbon, roundButton } from '../../art/ui/index.ts'
import { Cfg, ClassroomData, GameData } from '../../data/index.ts'
import { item } from '../../shell/item.ts'
import { DataAdapter, ListView } from '../../shell/ListView.ts'
import { view } from '../../shell/view.ts'

const ROW = { width: 580, height: 112 }
const SIGN = 74
const ranks = Cfg.ClassRoomLevel.rows
const signs = ranks.map(({ badge }) => picture(badge, SIGN))
const groundOf = (fill: string) => cardLook({ ...ROW, fill })
const grounds = { passed: groundOf('#d9f0d0'), current: groundOf('#ffe08a'), ahead: groundOf('#efe6d6') }

/** Index of the rank that the class has reached. */
function current() {
  const experience = ClassroomData.GetInstance().getClassRoomExp()
  const next = ranks.findIndex(({ medal }) => medal > experience)
  return (next < 0 ? ranks.length : next) - 1
}

function groundAt(index: number) {
  const now = current()
  if (index === now) return grounds.current
  return index < now ? grounds.passed : grounds.ahead
}

const row = item(
  [ROW.width, ROW.height],
  {
    spriteBackground: card(ROW),
    spriteAvater: area(-232, 2, SIGN, SIGN),
    labelLevel: text('', -150, 0, 32, { colour: SOFT_INK, outlineWidth: 0 }),
    labelName: text('', -30, 0, 42, { colour: INK, outlineWidth: 0 }),
    labelExp: text('', 176, 0, 28, { colour: SOFT_INK, outlineWidth: 0 }),
  },
  (_, n) => (index: number) => {
    const { level, classname, medal } = ranks[index]!
    n.spriteBackground.show(groundAt(index))
    n.spriteAvater.show(signs[index]!)
    n.labelLevel.text = `LV.${level}`
    n.labelName.text = classname
    n.labelExp.text = medal === 0 ? '初始' : `累计${medal}奖章`
  },
)

const popup = view(
  'popup_classRoomLevelList',
  {
    '#dim': dim(),
    '#panel': panel({
      y: -20,
      width: 650,
      height: 1020,
      children: {
        '#title': ribbon('班级等级', 0, 513, { width: 380, size: 50 }),
        '#got': text('已获得', -80, 418, 36, { outlineWidth: 0 }),
        '#medal': pic('sports-medal', 16, 420, 64),
        labelMedal: text('', 96, 418, 44),
        nodeList: area(0, -24, 600, 800),
        '#note': text('*教室答题时答对即可获得奖章', 0, -466, 26, { colour: SOFT_INK, outlineWidth: 0 }),
        nodeClose: roundButton('close', 310, 496, { radius: 34 }),
      },
    }),
  },
  (v, n) => {
    v.onShow(() => {
      v.showBanner()
      v.showLater(n.nodeClose)
    })
    n.labelMedal.text = String(GameData.GetInstance().getMedalHightCount())
    const list = new ListView<number>(n.nodeList, row, { spacing: 12 })
    const adapter = new DataAdapter<number>()
    adapter.setDataSet(ranks.map((_, i) => i))
    list.setAdapter(adapter, false)
    list.reveal(current())
    v.click(n.nodeClose, () => v.close())
  },
)

export default { ...popup, art: [...popup.art, ...ranks.map(({ badge }) => badge)] }
