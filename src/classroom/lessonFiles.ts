/** Loads all that a lesson shows, from its first question to its finish screen, before it begins. */
import { artOfFigure } from '../art/people/skeleton.ts'
import { ClassroomData, StudentData, TeacherData } from '../data/index.ts'
import { downloads, pictures } from '../engine/index.ts'
import { chapterLevels } from '../levels/chapterLevels.ts'
import { characters } from '../popups/characters.ts'
import { prefetchArt } from '../shell/waitForArt.ts'
import { headTeacher } from './headTeacher.ts'

/** The class and its teacher. One part of each figure is requested first, since it brings the other parts in the same file. */
function classArt(): string[] {
  const pupils = StudentData.GetInstance().getStudentSeatIndexArr()
  const { id } = TeacherData.GetInstance().getCurTeacherInfo()
  const figures = [characters.teacher.figures[id - 1], ...pupils.map(pupil => characters.student.figures[pupil - 1])]
  const parts = figures.map(figure => (figure ? artOfFigure(figure) : []))
  return [headTeacher().art, ...parts.flatMap(([first]) => first ?? []), ...parts.flat()]
}

/** Prefetches what every lesson shows, while the player still chooses a course. */
export const prefetchLesson = (screens: readonly string[]) => prefetchArt([...screens, ...classArt()], downloads.soon)

/**
 * Loads a lesson's assets and pins them in memory until the returned function is called; fails if one cannot be loaded.
 * `screens`: the pictures of the lesson's screens.
 */
export async function loadLesson(screens: readonly string[]) {
  const art = new Set([...screens, ...classArt(), ...ClassroomData.GetInstance().getCurTopicPictures()])
  const release = () => pictures.releaseAll(art)
  try {
    await Promise.all([pictures.preload(art), ...ClassroomData.GetInstance().getCurTopicLevels().map(chapterLevels.take)])
    return release
  } catch (error) {
    release()
    throw error
  }
}
