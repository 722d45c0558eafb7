/** What the blackboard says: the question, its picture, and after the answer the closing sentence. */
import { PAPER } from '../../art/palette.ts'
import { area, box, text } from '../../art/scene.ts'
import { ClassroomConstans, ClassroomData, MyConstans } from '../../data/index.ts'
import { backOut, type Node, scaleTo, textWidth } from '../../engine/index.ts'
import { gameEvents } from '../../framework/index.ts'
import { halves } from '../../shell/twoLines.ts'
import { classroomState } from '../classroomState.ts'
import { asksTeacher, currentKind, currentRow, hasPicture, topicKind } from '../kinds.ts'
import { part, questionPicture } from '../part.ts'

const { msg } = MyConstans
const { waitAnswer, waitJudge, studentHandsUp, studentAnswer } = classroomState.state
/** States in which a tap enlarges the question's picture. */
const unanswered: readonly number[] = [waitAnswer, waitJudge, studentHandsUp, studentAnswer]
const CHALK = '#fdfcf0'
const PICTURE = { width: 380, height: 233 }
/** Where the text stands, its width and its largest size: beside the teacher, or above the picture and her head. */
const places = {
  beside: { x: -82, y: 282, width: 424, maxSize: 60 },
  /** The same, with room for the ribbon that tells whether the answer was right. */
  overRibbon: { x: -82, y: 314, width: 424, maxSize: 60 },
  over: { x: 0, y: 380, width: 600, maxSize: 38 },
}
/** Font sizes: text that would be smaller than `MIN_SIZE` on one line wraps to two, which have at most `MAX_SIZE_OF_TWO`. */
const MIN_SIZE = 44
const MAX_SIZE_OF_TWO = 56

/** Text and font size that fit the place, on one or two lines. */
function fitted(sentence: string, { width, maxSize }: (typeof places)['over']) {
  const sizeOf = (words: string) => Math.floor(width / Math.max(...words.split('\n').map(line => textWidth(line, 1))))
  const size = Math.min(maxSize, sizeOf(sentence))
  if (size >= MIN_SIZE || maxSize < MIN_SIZE) return { text: sentence, size }
  const text = halves(sentence)
  return { text, size: Math.min(MAX_SIZE_OF_TWO, sizeOf(text)) }
}

function write(label: Node, sentence: string, where: keyof typeof places) {
  const words = fitted(sentence, places[where])
  // Two lines stand higher from the start: the ribbon lands before the closing sentence replaces the question.
  const isHigh = where === 'beside' && words.text.includes('\n')
  const { x, y } = places[isHigh ? 'overRibbon' : where]
  label.restyle({ ...words, lineHeight: words.size * 1.4 })
  label.at(x, y)
}

export const questionNode = part(
  {
    imgQuestionBg: area(0, 0, 0, 0, {
      hidden: true,
      children: {
        lbQuestion: text('', 0, 0, 42, { colour: CHALK, outlineWidth: 0, align: 'center' }),
        imgPicture: box(places.beside.x, 225, PICTURE.width + 12, PICTURE.height + 12, {
          fill: PAPER,
          round: 10,
          hidden: true,
          children: { picture: area(0, 0, PICTURE.width, PICTURE.height) },
        }),
      },
    }),
  },
  (v, n) => {
    /** The sentence that replaces the question once it is answered. */
    let ending = ''
    v.listen(msg.classroomShowQuestion, () => {
      const row = currentRow()
      if (!row) return
      const isLevel = currentKind() === topicKind.choosePop
      ending = isLevel ? row.title : (row.endAnswer ?? '')
      const isEnglish = ClassroomData.GetInstance().getCurCourseId() === ClassroomConstans.courseId.yingYu
      const isShown = hasPicture(currentKind()) && !!row.picture
      n.imgPicture.active = isShown
      // A level's sheet covers all but the board's upper part, so the question stands there.
      write(n.lbQuestion, isEnglish ? row.title.replace('$', '____') : row.title, isShown || isLevel ? 'over' : 'beside')
      if (isShown) n.picture.show(questionPicture(row.picture!))
      n.imgQuestionBg.active = true
      n.imgQuestionBg.stop()
      n.imgQuestionBg.scale = 0
      n.imgQuestionBg.run(scaleTo(1, 0.3, backOut))
    })
    v.listen(msg.classroomStudentHandsUp, () => {
      if (asksTeacher(currentKind())) n.imgQuestionBg.active = false
    })
    const close = () => write(n.lbQuestion, ending, n.imgPicture.active ? 'over' : 'overRibbon')
    v.listen(msg.classroomAnswerRight, close)
    v.listen(msg.classroomAnswerWrong, close)

    v.click(n.imgPicture, () => {
      if (unanswered.includes(classroomState.getClassroomState())) gameEvents.emit(msg.showClassroomPictureQuestionView, true)
    })
  },
)
