/** The debug panel: waits at the right edge until its tab is tapped. */
import { INK, PAPER } from '../../art/palette.ts'
import { box, text } from '../../art/scene.ts'
import { button, panel, setLabel } from '../../art/ui/index.ts'
import { moveBy } from '../../engine/index.ts'
import { editBox } from '../../engine/ui/editBox.ts'
import { devTools } from '../devTools.ts'
import { view } from '../view.ts'

const WIDTH = 640
const COLUMNS = 3
const PITCH = 92
/** From the middle of the first row to the panel's upper edge, and from that of the last row to the lower edge. */
const ABOVE = 168
const BELOW = 76
const HEIGHT = ABOVE + (Math.ceil(devTools.length / COLUMNS) - 1) * PITCH + BELOW
const top = HEIGHT / 2

const tools = devTools.map(({ words }, i) =>
  button(typeof words === 'string' ? words : words(), ((i % COLUMNS) - 1) * 196, top - ABOVE - Math.floor(i / COLUMNS) * PITCH, {
    colour: 'restart',
    width: 184,
    height: 76,
    size: 28,
    round: 20,
  }),
)

export default view(
  'level_debug',
  {
    panel: panel({
      x: 375 + WIDTH / 2,
      width: WIDTH,
      height: HEIGHT,
      children: {
        slider: button('测试', -WIDTH / 2 - 48, top - 75, { colour: 'hint', width: 96, height: 76, size: 30, round: 20 }),
        editBox: box(0, top - 72, 570, 76, {
          fill: PAPER,
          line: INK,
          round: 20,
          children: { text: text('', 0, 0, 36, { outlineWidth: 0 }) },
        }),
        tools,
      },
    }),
  },
  (v, n) => {
    let isOpen = false
    const input = editBox(n.editBox, { placeholder: '关卡、学生、教师或课程的编号', maxLength: 6 })
    v.click(
      n.slider,
      () => {
        isOpen = !isOpen
        n.panel.run(moveBy(isOpen ? -WIDTH : WIDTH, 0, 0.2))
        setLabel(n.slider, isOpen ? '收回' : '测试')
      },
      0.25,
    )
    const nameSwitches = () => {
      for (const [i, { words }] of devTools.entries()) if (typeof words === 'function') setLabel(n.tools[i]!, words())
    }
    for (const [i, { use }] of devTools.entries()) {
      const press = () => {
        use(input.text.trim())
        nameSwitches()
      }
      v.click(n.tools[i]!, press, 0.2)
    }
    v.onShow(nameSwitches)
  },
)
