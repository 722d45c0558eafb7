/** What the classroom reports to the analytics, by course. */
import { ClassroomData } from '../data/index.ts'
import { statsCtl } from '../framework/index.ts'

const kinds = {
  /** The course's name in the events that report each question of its first lesson. */
  subject: ['yuwen', 'shuxue', 'naoli', 'yingyu', 'shufa', 'wuli', 'meishu', 'caicai'],
  // During a lesson
  shown: ['page019', 'page025', 'page031', 'page037', 'page043', 'page049', 'page055', 'page079'],
  answered: ['page020', 'page026', 'page032', 'page038', 'page044', 'page050', 'page056', 'page080'],
  right: ['page021', 'page027', 'page033', 'page039', 'page045', 'page051', 'page057', 'page081'],
  wrong: ['page022', 'page028', 'page034', 'page040', 'page046', 'page052', 'page058', 'page082'],
  skipped: ['page023', 'page029', 'page035', 'page041', 'page047', 'page053', 'page059', 'page083'],
  restarted: ['page024', 'page030', 'page036', 'page042', 'page048', 'page054', 'page060', 'page084'],
  prompt: ['page061', 'page062', 'page063', 'page064', 'page065', 'page066', 'page067', 'page078'],
  // On the course list
  started: ['btn053', 'btn054', 'btn055', 'btn059', 'btn056', 'btn058', 'btn057', ''],
  video: ['', '', 'rewarde_btn023', 'rewarde_btn027', 'rewarde_btn024', 'rewarde_btn026', 'rewarde_btn025', 'rewarde_btn037'],
  // On the finish screen, between two topics and after the last
  collectTopic: ['btn081', 'btn087', 'btn093', 'btn099', 'btn105', 'btn111', 'btn117', ''],
  okTopic: ['btn083', 'btn089', 'btn095', 'btn101', 'btn107', 'btn113', 'btn119', ''],
  collect: ['btn084', 'btn090', 'btn096', 'btn102', 'btn108', 'btn114', 'btn120', 'btn138'],
  ok: ['btn086', 'btn092', 'btn098', 'btn104', 'btn110', 'btn116', 'btn122', 'btn138'],
} as const
export type CourseEvent = keyof typeof kinds

export const courseEvent = (kind: CourseEvent, course: number) => kinds[kind][course - 1] ?? ''

/** Some courses have no name for some events; those are not reported. */
export function sendCourseEvent(kind: Exclude<CourseEvent, 'subject'>, course = ClassroomData.GetInstance().getCurCourseId()) {
  const name = courseEvent(kind, course)
  if (name) statsCtl.sendMsg(name)
}
