/** Pupils and teachers who can be won: everything in which the two kinds differ, and how one of them is shown. */

import { SOFT_INK } from '../art/palette.ts'
import { prizeGlitter, prizeLight } from '../art/people/animatedEffects.ts'
import { artOfFigure, pupilFigure, teacherFigure, useFigure } from '../art/people/skeleton.ts'
import { area, text } from '../art/scene.ts'
import { dim, panel, ribbon, roundButton } from '../art/ui/index.ts'
import { Cfg, StudentData, TeacherData } from '../data/index.ts'
import { downloads, type Node } from '../engine/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { loadSkeleton } from '../shell/loadSkeleton.ts'
import { prefetchArt } from '../shell/waitForArt.ts'
import { tellVideosLeft } from './videoReward.ts'

export const FIGURE = { width: 230, height: 350 }
const students = StudentData.GetInstance()
const teachers = TeacherData.GetInstance()

export const characters = {
  student: {
    table: Cfg.Student,
    title: '新同学',
    call: '同学',
    figures: Cfg.Student.rows.map(({ who }) => useFigure(pupilFigure(who), FIGURE.height)),
    loop: ['yes', 'stand'],
    effects: ['tx02', 'xx02'],
    isOwned: students.checkGetStudentById,
    progress: students.getWaitGetStudentListById,
    addVideo: students.addWaitGetStudentInfoById,
    give: students.addStudentToGetList,
    nextByVideo: students.getVideoNotGetStudentId,
    greeting: '让我加入你们吧！',
    reminder: '让我加入你们吧,仅此一次哦！',
    claimLabel: '领取',
  },
  teacher: {
    table: Cfg.Teacher,
    title: '新老师',
    call: '老师',
    figures: Cfg.Teacher.rows.map(({ who }) => useFigure(teacherFigure(who), FIGURE.height)),
    loop: ['x_stand', 'x_yes'],
    effects: ['tx01', 'xx01'],
    isOwned: teachers.checkGetTeacherById,
    progress: teachers.getWaitGetTeacherListById,
    addVideo: teachers.addWaitGetTeacherInfoById,
    give: teachers.addTeacherToGetList,
    nextByVideo: teachers.getVideoNotGetTeacherId,
    greeting: '机不可失，时不再来！',
    reminder: '机不可失，失不再来！',
    claimLabel: '领取 ',
  },
} as const
export type CharacterKind = keyof typeof characters

const TOP = 372
export const offerButton = { width: 380, height: 112, size: 46 }
export const OFFER_Y = -TOP + 118

/** Light, glitter and the figure, on a panel under a ribbon. */
export const characterScene = <const K>(title: string, colour: string, children: K) => ({
  '#dim': dim(),
  nodeContent: panel({
    y: -20,
    width: 620,
    height: 2 * TOP,
    children: {
      dragonEffect01: area(0, 132, 480, 480),
      figure: area(0, 132, FIGURE.width, FIGURE.height),
      dragonEffect02: area(0, 132, 420, 420),
      ribbon: ribbon(title, 0, TOP + 3, { width: 370, colour }),
      lbName: text('', 0, -86, 48, { outlineWidth: 0 }),
      lbDes: text('', 0, -146, 32, { colour: SOFT_INK, outlineWidth: 0 }),
      ...children,
      btnClose: roundButton('close', 300, TOP - 10, { radius: 34 }),
    },
  }),
})

/** Prefetches the figure that a tap may show. */
export function prefetchCharacter(kind: CharacterKind, id: number) {
  const figure = characters[kind].figures[id - 1]
  if (figure) void prefetchArt(artOfFigure(figure), downloads.soon)
}

/** The pictures of the light that falls on a new character, and of the one whom videos win next. */
export function artOfNext(kind: CharacterKind) {
  const { figures, nextByVideo } = characters[kind]
  const next = figures[nextByVideo() - 1]
  return [prizeLight[kind], prizeGlitter[kind], ...(next ? [next] : [])].flatMap(artOfFigure)
}

/** Plays the character's animations in turn. Does nothing if there is no such character. */
export function playCharacter(kind: CharacterKind, id: number, place: Node) {
  const { figures, loop } = characters[kind]
  const figure = figures[id - 1]
  if (!figure) return
  loadSkeleton(place, figure).then(character => {
    const play = (step: number) => character?.play(loop[step % 2]!, 1, () => play(step + 1))
    play(0)
  })
}

export function showCharacter(kind: CharacterKind, id: number, n: Record<'figure' | 'dragonEffect01' | 'dragonEffect02', Node>) {
  const { effects } = characters[kind]
  loadSkeleton(n.dragonEffect01, prizeLight[kind]).then(light => light?.play(effects[0], 1))
  loadSkeleton(n.dragonEffect02, prizeGlitter[kind]).then(glitter => glitter?.play(effects[1]))
  playCharacter(kind, id, n.figure)
}

/** After a video for the character: says that the player has won him, or how many videos are left. */
export function tellProgress(v: baseComponent, kind: CharacterKind, id: number) {
  const { isOwned, table, progress, call } = characters[kind]
  const { name, unlockNum } = table.get(id)!
  if (isOwned(id)) v.showTipsUI(`恭喜获得${name}${call}`)
  else tellVideosLeft(v, unlockNum - (progress(id)?.unlockNum ?? 0))
}
