/** The badge on a chapter's card that shows its reward until the player has it. */
import type { Art } from '../art/index.ts'
import { headArt } from '../art/people/names.ts'
import { picture } from '../art/scene.ts'
import { Cfg, type ChapterCfg, isUnlocked, rewardType, StudentData, settledChapterCount, TeacherData } from '../data/index.ts'
import type { Picture } from '../engine/index.ts'
import { courseSigns } from '../popups/chooseCourse.ts'

export const BADGE_PICTURE = 54

/** Registered at import time, so that the build bundles these pictures. */
const look = (art: Art) => picture(art, BADGE_PICTURE) as Picture
const students = Cfg.Student.rows.map(({ who }) => look(headArt(who, 'happy')))
const teachers = Cfg.Teacher.rows.map(({ who }) => look(headArt(who, 'happy')))
const courses = courseSigns.map(look)
const unlockableLooks = { class: look('school'), newYear: look('red-envelope'), gaoKao: look('graduation-cap') }
const gift = look('wrapped-gift')

export interface RewardBadge {
  look: Picture
  words?: string
}

/** Undefined if the chapter has no reward, or the player already has it. */
export function rewardBadge({ id, RewardType: type, RewardData }: ChapterCfg): RewardBadge | undefined {
  const what = Number(RewardData)
  if (!type || id <= settledChapterCount()) return undefined
  if (type === rewardType.classroom && !isUnlocked('class')) return { look: unlockableLooks.class, words: '通关后解锁\n教室' }
  if (type === rewardType.student && !StudentData.GetInstance().checkGetStudentById(what))
    return { look: students[what - 1]!, words: `${Cfg.Student.get(what)?.name}同学` }
  if (type === rewardType.teacher && !TeacherData.GetInstance().checkGetTeacherById(what))
    return { look: teachers[what - 1]!, words: `${Cfg.Teacher.get(what)?.name}老师` }
  if (type === rewardType.course) return { look: courses[what - 1]!, words: Cfg.Course.get(what)?.name }
  if (type === rewardType.gift) return { look: gift }
  if (type === rewardType.newYear && !isUnlocked('newYear')) return { look: unlockableLooks.newYear }
  if (type === rewardType.gaoKao && !isUnlocked('gaoKao')) return { look: unlockableLooks.gaoKao }
  return undefined
}
