/** What the blackboard says: the question, its picture, and after the answer the closing sentence. */
import { PAPER } from '../../art/palette.ts'
import { area, box, picture, text } from '../../art/scene.ts'
import { ClassroomConstans, ClassroomData, MyConstans } from '../../data/index.ts'
import { backOut, scaleTo, textWidth } from '../../engine/index.ts'
import { gameEvents } from '../../framework/index.ts'
import { twoLines } from '../../popups/twoLines.ts'
import { classroomState } from '../classroomState.ts'
import { asksTeacher, currentKind, currentRow, hasPicture, topicKind } from '../kinds.ts'
import { part } from '../part.ts'

const { msg } = MyConstans
const { waitAnswer, waitJudge, studentHandsUp, studentAnswer } = classroomState.state
const CHALK = '#fdfcf0'
/** In units: the width of the words, and where they stand with a picture and without. */
const WRAP = 460
const LEAST = 30
const PICTURE = { width: 216, height: 132 }
const places = { alone: { y: 22, size: 42 }, over: { y: 66, size: 30 } }

export const questionNode = part(
  {
    imgQuestionBg: area(
      -86,
      312,
      WRAP,
      200,
      { hidden: true },
      {
        lbQuestion: text('', 0, 0, 42, { colour: CHALK, outlineWidth: 0, wrap: WRAP, lineHeight: 54, align: 'center' }),
        imgPicture: box(
          0,
          -26,
          PICTURE.width + 12,
          PICTURE.height + 12,
          { fill: PAPER, round: 10, hidden: true },
          { '#picture': area(0, 0, PICTURE.width, PICTURE.height) },
        ),
      },
    ),
  },
  (v, n) => {
    let topicId = -1
    let endAnswer = ''
    /** As large as the board allows; two lines part where the sentence does. */
    const write = (sentence: string, place: keyof typeof places) => {
      const { y, size: most } = places[place]
      const words = place === 'alone' ? twoLines(sentence, 14) : sentence
      const longest = Math.max(...words.split('\n').map(line => textWidth(line, 1)))
      const size = Math.max(LEAST, Math.min(most, Math.floor(WRAP / longest)))
      const { look } = n.lbQuestion
      if (look?.kind === 'text') n.lbQuestion.show({ ...look, text: words, size, lineHeight: size * 1.4 })
      n.lbQuestion.y = y
    }

    v.hear(msg.classroomShowQuestion, () => {
      const row = currentRow()
      if (!row) return
      topicId = currentKind()
      endAnswer = row.endAnswer ?? ''
      const isEnglish = ClassroomData.GetInstance().getCurCourseId() === ClassroomConstans.courseId.yingYu
      const isShown = hasPicture(topicId) && !!row.picture
      write(isEnglish ? row.title.replace('$', '____') : row.title, isShown ? 'over' : 'alone')
      n.imgPicture.active = isShown
      if (isShown) n.imgPicture.child('#picture')!.show(picture(row.picture!, 580))
      n.imgQuestionBg.active = true
      n.imgQuestionBg.stop()
      n.imgQuestionBg.scale = 0
      n.imgQuestionBg.run(scaleTo(1, 0.3, 1, backOut))
    })
    v.hear(msg.classroomStudentHandsUp, () => {
      if (asksTeacher(currentKind())) n.imgQuestionBg.active = false
    })
    const close = () => {
      if (topicId < topicKind.chooseWord || topicId > topicKind.judgePicture) return
      write(endAnswer, n.imgPicture.active ? 'over' : 'alone')
    }
    v.hear(msg.classroomAnswerRight, close)
    v.hear(msg.classroomAnswerWrong, close)

    const open: readonly number[] = [waitAnswer, waitJudge, studentHandsUp, studentAnswer]
    v.click(n.imgPicture, () => {
      if (open.includes(classroomState.getClassroomState())) gameEvents.emit(msg.showClassroomPictureQuestionView, true)
    })
  },
)
