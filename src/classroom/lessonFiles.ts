/** All that a lesson shows, from its first question to its finish screen, is there before it begins. */
import { artOfFigure } from '../art/people/skeleton.ts'
import { ClassroomData, StudentData, TeacherData } from '../data/index.ts'
import { artOf, type Component, pictures } from '../engine/index.ts'
import { chapterLevels } from '../levels/chapterLevels.ts'
import { characters } from '../popups/newCharacter.ts'

/** Pictures of the lesson that was drawn: those of its questions, of the class and its teacher. */
function ownArt(): string[] {
  const pupils = StudentData.GetInstance().getStudentSeatIndexArr()
  const { id } = TeacherData.GetInstance().getCurTeacherInfo()
  const figures = [characters.teacher.figures[id - 1], ...pupils.map(pupil => characters.student.figures[pupil - 1])]
  return [...ClassroomData.GetInstance().getCurTopicPictures(), ...figures.flatMap(figure => (figure ? artOfFigure(figure) : []))]
}

/** Fails when something does not come. `screens`: the pictures of the lesson's screens. */
export async function loadLesson(screens: readonly string[]) {
  const art = [...screens, ...ownArt()]
  const levels = ClassroomData.GetInstance().getCurTopicLevels()
  await Promise.all([fetchArt(art), ...levels.map(fetchLevel)])
}

async function fetchLevel(number: number) {
  const { scene } = await chapterLevels.take(number)
  await fetchArt(artOf(scene))
}

/** Those who show them hold them. */
async function fetchArt(art: Iterable<string>) {
  try {
    await pictures.preload(art)
  } finally {
    pictures.releaseAll(art)
  }
}

/** On the lesson's node: nothing of it is let go before its end. */
export function holdLesson(screens: readonly string[]): Component {
  const art = new Set([...screens, ...ownArt()])
  return {
    onLoad() {
      for (const one of art) pictures.use(one)
    },
    onDestroy() {
      pictures.releaseAll(art)
      chapterLevels.close()
    },
  }
}
