/** The head teacher in use: she gives the lessons, and a tap on her face opens the list of teachers. */
import { headArt, personArt } from '../art/people/names.ts'
import { picture } from '../art/scene.ts'
import { Cfg, TeacherData } from '../data/index.ts'

export const TEACHER = 300
export const TEACHER_FACE = 82
const teachers = Cfg.Teacher.rows.map(({ who }) => {
  const art = personArt(who, { pose: 'point' })
  const faceArt = headArt(who, 'laugh')
  return { art, atBoard: picture(art, TEACHER, true), faceArt, face: picture(faceArt, TEACHER_FACE) }
})

/** The head teacher's face and her picture at the board, with the names of both pictures. */
export const headTeacher = () => teachers[TeacherData.GetInstance().getCurTeacherInfo().id - 1] ?? teachers[0]!
