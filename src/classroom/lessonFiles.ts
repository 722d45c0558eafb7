/** Loads all that a lesson shows, from its first question to its finish screen, before it begins. */
import { artOfFigure } from '../art/people/skeleton.ts'
import { ClassroomData, StudentData, TeacherData } from '../data/index.ts'
import { downloads, pictures } from '../engine/index.ts'
import { chapterLevels } from '../levels/chapterLevels.ts'
import { characters } from '../popups/characters.ts'
import { prefetchArt } from '../shell/waitForArt.ts'
import { headTeacher } from './headTeacher.ts'

/** The class and its teacher. `files`: one part of each figure, which brings the other parts in the same file. */
function classArt(): { files: string[]; parts: string[] } {
  const pupils = StudentData.GetInstance().getStudentSeatIndexArr()
  const { id } = TeacherData.GetInstance().getCurTeacherInfo()
  const figures = [characters.teacher.figures[id - 1], ...pupils.map(pupil => characters.student.figures[pupil - 1])]
  const parts = figures.map(figure => (figure ? artOfFigure(figure) : []))
  return { files: [...headTeacher().arts, ...parts.flatMap(([first]) => first ?? [])], parts: parts.flat() }
}

/** Prefetches what every lesson shows, while the player still chooses a course. */
export function prefetchLesson(screens: readonly string[]) {
  const { files, parts } = classArt()
  return prefetchArt([...screens, ...files, ...parts], downloads.soon)
}

/**
 * Loads a lesson's assets and pins them in memory until the returned function is called; fails if one cannot be loaded.
 * `screens`: the pictures of the lesson's screens.
 */
export async function loadLesson(screens: readonly string[]) {
  const { files, parts } = classArt()
  const art = new Set([...screens, ...files, ...ClassroomData.GetInstance().getCurTopicPictures()])
  const release = () => pictures.releaseAll(art)
  try {
    await Promise.all([pictures.preload(art), ...ClassroomData.GetInstance().getCurTopicLevels().map(chapterLevels.take)])
    // Only now: waiting for a file that hangs, the parts in it would keep other files from being requested.
    const others = parts.filter(part => !art.has(part))
    for (const part of others) art.add(part)
    await pictures.preload(others)
    return release
  } catch (error) {
    release()
    throw error
  }
}
