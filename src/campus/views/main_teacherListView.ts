/** The head teachers to choose from: in use, owned, or to be won by class hours, videos or medals. */
import { INK, SOFT_INK } from '../../art/palette.ts'
import { area, box, text, wideDrawing } from '../../art/scene.ts'
import { badge, ground, ribbon, setLabel } from '../../art/ui/index.ts'
import { Cfg, ClassroomData, MyConstans, TeacherData } from '../../data/index.ts'
import { column } from '../../engine/ui/column.ts'
import { playCharacter, prefetchCharacter } from '../../popups/characters.ts'
import { atLeftEdge } from '../../shell/hostEdge.ts'
import { view } from '../../shell/view.ts'
import { countText } from '../../shell/views/common_medalNode.ts'
import { followListHead, listHead } from '../roster/listHead.ts'
import { TeacherCard, teacherCard } from '../teachers/teacherCard.ts'

const { msg } = MyConstans
const teachers = Cfg.Teacher.rows

const rows = column({ stage: { height: 610, grow: 2, max: 800 }, cards: { height: 710, grow: 3 }, foot: { height: 14 } })
/** Keeps a node at this height above the lower end of the painted theatre stage on which the teacher stands. */
const onEdge = (above: number) => rows.place('stage', (node, { bottom }) => node.set({ y: bottom + above }))
/** Gap between two cards. */
const GAP = 24
const card = (_: unknown, i: number) => {
  const inList = rows.place('cards', (node, { top, height }) => {
    const pitch = height / teachers.length
    node.height = pitch - GAP
    node.y = top - (i + 0.5) * pitch
  })
  return teacherCard(i, { setUp: inList })
}

export default view(
  'main_teacherListView',
  {
    '#ground': ground('list'),
    '#stage': wideDrawing(
      [
        { box: [-375, 150, 750, 900], fill: '#fdf3d8' },
        { path: 'M-2000,-1050 H-250 Q-262,-560 -322,-150 H-2000 Z M2000,-1050 H250 Q262,-560 322,-150 H2000 Z', fill: '#ef8f8f' },
        { box: [-375, 146, 750, 40], fill: '#d9a066' },
        { box: [-375, 146, 750, 8], fill: INK },
      ],
      0,
      0,
      [0, 0],
      { setUp: onEdge(-57) },
    ),
    ...listHead('教师档案'),
    '#hours': box(-234, 470, 250, 56, {
      fill: '#fff6dc',
      line: INK,
      round: 28,
      // A waving hand reaches it, beside a host's buttons also the teacher's hair: neither may hide the number.
      z: 1,
      setUp: atLeftEdge({ top: 169 }),
      children: { lbClassHour: text('', 0, 0, 28, { outlineWidth: 0 }) },
    }),
    teacherNode: area(0, 0, 190, 370, {
      setUp: rows.place('stage', (node, { bottom, height }) => {
        node.scale = 1 + (height - 610) / 500
        node.y = bottom + 88 + 185 * node.scale
      }),
    }),
    '#name': ribbon('', 0, 0, { width: 430, colour: '#ff7a59', size: 40, setUp: onEdge(91) }),
    lbLv: badge('lv.1', -206, 0, { width: 84, size: 28, setUp: onEdge(95) }),
    '#hint': text('从下面选一位班主任', 0, 0, 26, { colour: SOFT_INK, outlineWidth: 0, setUp: onEdge(31) }),
    cards: teachers.map(card),
  },
  (v, n) => {
    const video = followListHead(v, n, 'teachers')

    const showHours = () => {
      n.lbClassHour.text = `我的课时：${countText(ClassroomData.GetInstance().getClassHourCount())}`
    }
    v.listen(msg.updateAssets, showHours)
    showHours()

    const cards = n.cards.map((card, i) => new TeacherCard(v, card, { row: teachers[i]!, video }))
    const refresh = () => {
      for (const card of cards) card.setShowByState()
    }
    function showTeacher() {
      refresh()
      const { id, lv } = TeacherData.GetInstance().getCurTeacherInfo()
      const row = Cfg.Teacher.get(id)
      if (row) {
        setLabel(v.node.part('#name'), `班主任:${row.name}`)
        setLabel(n.lbLv, `lv.${lv}`)
      }
      playCharacter('teacher', id, n.teacherNode)
    }
    showTeacher()
    for (const { id } of teachers) prefetchCharacter('teacher', id)
    v.listen(msg.changeUseTeacher, showTeacher)
    v.listen(msg.updateAssets, refresh)
  },
)
