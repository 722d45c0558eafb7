/** A question's picture, large: before the class is asked, and again when it is tapped on the board. */
import { pic, text } from '../../art/scene.ts'
import { button, dim, setLabel } from '../../art/ui/index.ts'
import { MyAnimationTool } from '../../shell/MyAnimationTool.ts'
import { twoLines } from '../../shell/twoLines.ts'
import { view } from '../../shell/view.ts'
import { classroomState } from '../classroomState.ts'
import { currentKind, currentRow, topicKind } from '../kinds.ts'
import { pictureFrame, questionPicture, rise, risingSheet } from '../part.ts'

const HEIGHT = 720
const big = { width: 360, height: 112, size: 52 }

export default view(
  'classroom_pictureQuestionView',
  {
    '#dim': dim(0.4),
    '#riser': risingSheet(HEIGHT, {
      lbTitle: text('', 0, -74, 46, { outlineWidth: 0, wrap: 640, lineHeight: 50, align: 'center' }),
      '#frame': pictureFrame(-318),
      btnOk: button('确定', 0, -612, { ...big, hidden: true }),
      btnBeginAsk: button('开始提问', 0, -612, big),
      imgHand: pic('guide-hand', 150, -650, 100),
    }),
  },
  (v, n) => {
    rise(n.imgBg, HEIGHT)
    MyAnimationTool.fingerScaleAnimation(n.imgHand)
    const row = currentRow()
    if (row) {
      if (row.picture) n.imgPicture.show(questionPicture(row.picture))
      n.lbTitle.text = twoLines(row.title, 13)
      setLabel(n.btnBeginAsk, currentKind() === topicKind.choosePicture2 ? '开始回答' : '开始提问')
    }
    v.click(n.btnOk, () => v.close())
    v.click(n.btnBeginAsk, () => {
      classroomState.setClassroomState(classroomState.state.showQuestion)
      v.close()
    })
    return {
      setOnlyShowPicture(onlyPicture: boolean) {
        n.btnOk.active = onlyPicture
        n.btnBeginAsk.active = n.imgHand.active = !onlyPicture
      },
    }
  },
)
