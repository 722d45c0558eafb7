/** The archives: all pupils or all teachers, won or not, with face, name, sex, and a description. */
import { SOFT_INK } from '../../art/palette.ts'
import { headArt } from '../../art/people/names.ts'
import { area, box, group, picture, text } from '../../art/scene.ts'
import { button, card, ground, ribbon, setLabel } from '../../art/ui/index.ts'
import { Cfg } from '../../data/index.ts'
import { atEdges } from '../../engine/ui/edges.ts'
import { atLeftEdge } from '../../shell/hostEdge.ts'
import { item } from '../../shell/item.ts'
import { DataAdapter, ListView } from '../../shell/ListView.ts'
import { view } from '../../shell/view.ts'

const FACE = 118
const columns = { photo: -258, name: -128, sex: -32, profile: 22 }
const entriesOf = (table: typeof Cfg.Student | typeof Cfg.Teacher) =>
  table.rows.map(({ name, who, gender, describe }) => {
    const head = headArt(who, 'smile')
    return { name, gender, describe, head, face: picture(head, FACE) }
  })
const pupils = entriesOf(Cfg.Student)
const teachers = entriesOf(Cfg.Teacher)
type Person = (typeof pupils)[number]

const row = item(
  [700, 188],
  {
    '#paper': card({ width: 700, height: 180 }),
    '#field': box(columns.photo, 0, 130, 130, { fill: '#ffe9c4', round: 20 }),
    spriteAvater: area(columns.photo, 2, FACE, FACE),
    labelName: text('', columns.name, 0, 36, { outlineWidth: 0 }),
    labelSex: text('', columns.sex, 0, 34, { outlineWidth: 0 }),
    labelDes: text('', columns.profile, 0, 28, {
      anchor: [0, 0.5],
      align: 'left',
      wrap: 318,
      lineHeight: 36,
      colour: SOFT_INK,
      outlineWidth: 0,
    }),
  },
  (_, n) => (person: Person) => {
    n.spriteAvater.show(person.face)
    n.labelName.text = person.name
    n.labelSex.text = person.gender
    n.labelDes.text = person.describe
  },
)

const archives = view(
  'popup_archivesList',
  {
    '#ground': ground('list'),
    spriteTitle: ribbon('学生档案', 0, 500, { width: 380, size: 50, setUp: atEdges({ top: 124 }) }),
    '#captions': group(0, 398, {
      setUp: atEdges({ top: 269 }),
      children: {
        '#photo': text('照片', columns.photo, 0, 30, { colour: SOFT_INK, outlineWidth: 0 }),
        '#name': text('姓名', columns.name, 0, 30, { colour: SOFT_INK, outlineWidth: 0 }),
        '#sex': text('性别', columns.sex, 0, 30, { colour: SOFT_INK, outlineWidth: 0 }),
        '#profile': text('概况', columns.profile + 150, 0, 30, { colour: SOFT_INK, outlineWidth: 0 }),
      },
    }),
    nodeList: area(0, -150, 720, 1030, { setUp: atEdges({ top: 302, bottom: 0 }) }),
    nodeClose: button('返回', -291, 575, { colour: 'back', width: 124, height: 80, size: 36, setUp: atLeftEdge({ top: 52 }) }),
  },
  (v, n) => {
    v.click(n.nodeClose, () => v.close())
    const list = new ListView<Person>(n.nodeList, row, { spacing: 12 })
    return {
      init(ofPupils) {
        setLabel(n.spriteTitle, ofPupils ? '学生档案' : '教师档案')
        const adapter = new DataAdapter<Person>()
        adapter.setDataSet(ofPupils ? pupils : teachers)
        list.setAdapter(adapter, false)
      },
    }
  },
)

export default { ...archives, art: [...archives.art, ...[...pupils, ...teachers].map(({ head }) => head)] }
