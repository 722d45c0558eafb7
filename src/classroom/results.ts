/** How a lesson shows its results: stars, a banner that is stamped on the board, and the pupils' reactions. */

import { winningStars } from '../art/people/animatedEffects.ts'
import { useFigure } from '../art/people/skeleton.ts'
import { area, group } from '../art/scene.ts'
import { ribbon, stampIn } from '../art/ui/index.ts'
import { MyConstans } from '../data/index.ts'
import { call, easeIn, fadeOut, type Node, type NodesOf, par, scaleTo, wait } from '../engine/index.ts'
import { common, gameEvents } from '../framework/index.ts'
import { loadSkeleton } from '../shell/loadSkeleton.ts'
import { WRONG_ANSWER } from '../sound/index.ts'
import { classroomState } from './classroomState.ts'
import { headTeacher } from './headTeacher.ts'
import { type ByKind, comesToDesk, currentKind, topicKind } from './kinds.ts'

const { msg } = MyConstans
const STARS = 330
useFigure(winningStars, STARS)

const banner = (words: string, colour: string) => ribbon(words, 0, 0, { width: 330, colour, size: 52, hidden: true })
const GOOD = '#3dba5f'
const BAD = '#f05a5a'
/** Where the ribbon with the verdict lands: on the board's lower edge, clear of text, faces and bubbles, or beside the pupil. */
const verdictPlaces = { board: [-82, 192], desk: [130, 142] } as const

export const resultScene = () => ({
  resultEffect1: area(-180, 130, STARS, STARS),
  resultEffect2: area(180, 130, STARS, STARS),
  imgResultBg: group(0, 0, {
    hidden: true,
    children: {
      imgWin: group(0, 0, { children: { imgZhengQue: banner('回答正确', GOOD), imgDaDui: banner('老师答对了', GOOD) } }),
      imgLose: group(0, 0, {
        children: {
          cw_huida: banner('回答错误', BAD),
          cw_nicuole: banner('老师你错了', BAD),
          cw_panduancuole: banner('老师判断错了', BAD),
        },
      }),
    },
  }),
})

export type ResultNodes = NodesOf<ReturnType<typeof resultScene>> & { teacher: Node }

interface Result {
  stars?: boolean
  banner?: 'imgZhengQue' | 'imgDaDui' | 'cw_huida' | 'cw_nicuole' | 'cw_panduancuole'
  expression?: string
  /** What up to three pupils say to complain. */
  groan?: string
}

const { chooseWord, chooseWord2, choosePicture, choosePicture2, judgeWord, judgePicture } = topicKind
const { choosePop, checkPop, checkChoosePicture, checkJudgePicture } = topicKind

const chosen: Result = { stars: true, banner: 'imgZhengQue', expression: 'happy' }
const helped: Result = { stars: true, banner: 'imgZhengQue', expression: 'good' }
const judged = (): Result =>
  classroomState.getStudentAnswerRight()
    ? { stars: true, banner: 'imgZhengQue', expression: 'ImRight' }
    : { banner: 'imgDaDui', expression: 'ImWrong' }
const whenRight: ByKind<() => Result> = {
  [chooseWord]: () => chosen,
  [choosePicture]: () => chosen,
  [judgeWord]: judged,
  [judgePicture]: judged,
  [chooseWord2]: () => helped,
  [choosePicture2]: () => helped,
  [choosePop]: () => helped,
  [checkPop]: () => ({ stars: true, expression: 'good' }),
  [checkChoosePicture]: () => ({ stars: true, expression: 'good' }),
  [checkJudgePicture]: () => ({ stars: true, banner: classroomState.getStudentAnswerRight() ? 'imgZhengQue' : 'imgDaDui' }),
}

const missed: Result = { banner: 'cw_huida', expression: 'sad' }
const unknown: Result = { groan: '老师这都不会', expression: 'sad' }
const misjudged = (): Result => ({
  banner: 'cw_panduancuole',
  expression: classroomState.getStudentAnswerRight() ? 'ImRightNoEffect' : 'ImWrong',
})
const whenWrong: ByKind<() => Result> = {
  [chooseWord]: () => missed,
  [choosePicture]: () => missed,
  [chooseWord2]: () => ({ ...unknown, banner: 'cw_nicuole' }),
  [choosePicture2]: () => unknown,
  [choosePop]: () => unknown,
  [checkPop]: () => ({}),
  [checkChoosePicture]: () => ({}),
  [judgeWord]: misjudged,
  [judgePicture]: misjudged,
  [checkJudgePicture]: () => ({ banner: 'cw_panduancuole' }),
}

const results = { right: whenRight, wrong: whenWrong }
type Verdict = keyof typeof results

/** Shows all that belongs to the answer just given. */
export function showResult(n: ResultNodes, verdict: Verdict) {
  const { stars, banner, expression, groan } = results[verdict][currentKind()]?.() ?? {}
  n.teacher.show(headTeacher()[verdict])
  if (stars) for (const node of [n.resultEffect1, n.resultEffect2]) playStars(node)
  if (banner) stampVerdict(n, verdict, n[banner])
  if (groan) gameEvents.emit(msg.classroomShowStudentDialogue, groan)
  if (expression) gameEvents.emit(msg.classroomShowStudentExpression, expression)
}

export function hideResult(n: ResultNodes) {
  n.imgResultBg.active = false
  n.teacher.show(headTeacher().atBoard)
}

function playStars(node: Node) {
  node.active = true
  loadSkeleton(node, winningStars).then(stars => stars?.play('win', 1, () => hide(node)))
}

function stampVerdict(n: ResultNodes, verdict: Verdict, banner: Node) {
  const isRight = verdict === 'right'
  const [x, y] = verdictPlaces[comesToDesk(currentKind()) ? 'desk' : 'board']
  n.imgResultBg.at(x, y).active = true
  for (const node of [...n.imgWin.children, ...n.imgLose.children]) node.active = node === banner
  n.imgWin.active = isRight
  n.imgLose.active = !isRight
  stampForMoment(isRight ? n.imgWin : n.imgLose)
  if (!isRight) common.playEffect(WRONG_ANSWER)
}

function stampForMoment(node: Node) {
  node.stop()
  node.set({ active: true, y: 0, scale: 1 })
  stampIn(node, 2, wait(1), par(scaleTo(1.7, 0.3, easeIn(3)), fadeOut(0.3)), call(hide))
}

function hide(node: Node) {
  node.active = false
}
