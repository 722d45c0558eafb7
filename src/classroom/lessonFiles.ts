/** All that a lesson shows, from its first question to its finish screen, is there before it begins. */
import { artOfFigure } from '../art/people/skeleton.ts'
import { ClassroomData, StudentData, TeacherData } from '../data/index.ts'
import { line, pictures } from '../engine/index.ts'
import { chapterLevels } from '../levels/chapterLevels.ts'
import { characters } from '../popups/newCharacter.ts'
import { expectArt } from '../shell/waitForArt.ts'
import { headTeacher } from './headTeacher.ts'

/** The class and its teacher. Everybody's first part is asked for first: with it come all others of the same file. */
function classArt(): string[] {
  const pupils = StudentData.GetInstance().getStudentSeatIndexArr()
  const { id } = TeacherData.GetInstance().getCurTeacherInfo()
  const figures = [characters.teacher.figures[id - 1], ...pupils.map(pupil => characters.student.figures[pupil - 1])]
  const parts = figures.map(figure => (figure ? artOfFigure(figure) : []))
  return [headTeacher().art, ...parts.flatMap(([first]) => first ?? []), ...parts.flat()]
}

/** What any lesson shows comes while the player still chooses his. */
export const expectLesson = (screens: readonly string[]) => expectArt([...screens, ...classArt()], line.soon)

/**
 * Fails when something does not come. Else all of it is held until the answer is called. `screens`: the pictures of the lesson's
 * screens.
 */
export async function loadLesson(screens: readonly string[]) {
  const art = new Set([...screens, ...classArt(), ...ClassroomData.GetInstance().getCurTopicPictures()])
  const letGo = () => pictures.releaseAll(art)
  try {
    await Promise.all([pictures.preload(art), ...ClassroomData.GetInstance().getCurTopicLevels().map(chapterLevels.take)])
    return letGo
  } catch (error) {
    letGo()
    throw error
  }
}
