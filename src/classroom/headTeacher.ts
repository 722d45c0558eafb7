/** The head teacher in use: she gives the lessons, and a tap on her face opens the list of teachers. */
import { type Face, headArt, personArt } from '../art/people/names.ts'
import { picture } from '../art/scene.ts'
import { Cfg, TeacherData } from '../data/index.ts'

export const TEACHER_HEIGHT = 300
export const TEACHER_FACE_HEIGHT = 82
const teachers = Cfg.Teacher.rows.map(({ who }) => {
  const board = (face?: Face) => personArt(who, { pose: 'point', face })
  const [art, glad, sorry] = [board(), board('laugh'), board('worried')]
  const faceArt = headArt(who, 'laugh')
  return {
    arts: [art, glad, sorry],
    atBoard: picture(art, TEACHER_HEIGHT, true),
    right: picture(glad, TEACHER_HEIGHT, true),
    wrong: picture(sorry, TEACHER_HEIGHT, true),
    faceArt,
    face: picture(faceArt, TEACHER_FACE_HEIGHT),
  }
})

/** The head teacher's face and her pictures at the board: as she asks, and after a right or a wrong answer. */
export const headTeacher = () => teachers[TeacherData.GetInstance().getCurTeacherInfo().id - 1] ?? teachers[0]!
