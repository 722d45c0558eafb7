/** The pupils of the class and their six seats. */
import { common, gameEvents } from '../framework/index.ts'
import { Cfg } from './Cfg.ts'
import { ClassroomConstans } from './ClassroomConstans.ts'
import { msg } from './msg.ts'
import { reportPage } from './pageEvents.ts'
import { addProgress } from './progress.ts'
import { students } from './records.ts'
import { TaskConstans } from './TaskConstans.ts'
import { TaskData } from './TaskData.ts'
import { personUnlock } from './tables/people.ts'

const { vo } = students
const { Num_studentSeatCount, Num_studentInSeatMinCount } = ClassroomConstans
const { empty } = ClassroomConstans.studentSeatState

/** Fills the seats from the list of pupils, so that both always agree. */
students.afterLoad = () => {
  const seats: number[] = Array(Num_studentSeatCount).fill(empty)
  vo.studentSeatIndexArr = seats
  for (const [id, student] of Object.entries(vo.getStudentList)) {
    if (seats[student.seatIndex] === empty) seats[student.seatIndex] = Number(id)
    else student.seatIndex = empty
  }
}

const checkGetStudentById = (id: number) => id in vo.getStudentList
const checkInSeatByStudentId = (id: number) => vo.getStudentList[id]?.seatIndex ?? empty

function addStudentToGetList(id: number) {
  if (checkGetStudentById(id)) return
  reportPage('student', id)
  TaskData.GetInstance().doAchievementTask(TaskConstans.achievementKind.getStudnet)
  studentSitDown(id)
  gameEvents.emit(msg.getStudent, id)
  students.save()
}

/** Counts videos towards a pupil, who joins when there are enough. */
function addWaitGetStudentInfoById(id: number, n: number) {
  const videos = addProgress(vo.waitGetStudentList, id, n)
  const student = Cfg.Student.get(id)
  if (student && videos >= student.unlockNum) return addStudentToGetList(id)
  gameEvents.emit(msg.changeStudentUnlockNum, id)
  reportPage('student', id)
  students.save()
}

/** A chapter brings a pupil: at once, or as an offer to watch videos. */
function addStudent(id: number) {
  const student = Cfg.Student.get(id)
  if (!student || checkGetStudentById(id)) return
  if (student.unlockKind === personUnlock.play) addStudentToGetList(id)
  if (student.unlockKind === personUnlock.videos) gameEvents.emit(msg.showGetStudentView, id, true, false)
}

/** Ids of the three pupils who are there when the classroom opens for the first time. */
const firstStudents = [3, 4, 5]

/** A new pupil takes the first free seat, or the first seat of a full class. */
function studentSitDown(id: number) {
  if (checkGetStudentById(id)) return
  const seats = vo.studentSeatIndexArr
  const seatIndex = Math.max(0, seats.indexOf(empty))
  const before = seats[seatIndex] ?? empty
  if (before !== empty) {
    vo.getStudentList[before]!.seatIndex = empty
    gameEvents.emit(msg.studentLeaveSeat, seatIndex, before)
  }
  vo.getStudentList[id] = { seatIndex }
  seats[seatIndex] = id
  gameEvents.emit(msg.studentSitDown, seatIndex, id)
}

function studentLeaveSeat(id: number) {
  const seat = checkInSeatByStudentId(id)
  if (seat === empty) return false
  if (vo.studentSeatIndexArr.filter(student => student !== empty).length <= Num_studentInSeatMinCount) {
    common.sceneMgr?.showTipsUI(`最少需要${Num_studentInSeatMinCount}个同学在教室里哦！`)
    return false
  }
  vo.studentSeatIndexArr[seat] = empty
  vo.getStudentList[id]!.seatIndex = empty
  students.save()
  gameEvents.emit(msg.studentLeaveSeat, seat, id)
  return true
}

/** -1 stands for no pupil or no seat. */
function studentExchangeSeat(idA: number, seatA: number, idB: number, seatB: number) {
  const moves = [
    [idA, seatB],
    [idB, seatA],
  ] as const
  for (const [id, seatIndex] of moves) {
    const student = vo.getStudentList[id]
    if (student) student.seatIndex = seatIndex
    if (seatIndex !== empty) vo.studentSeatIndexArr[seatIndex] = id
  }
  students.save()
  gameEvents.emit(msg.studentExchangeSeat, idA, seatA, idB, seatB)
}

const studentData = {
  loadData: () => students.load(),
  saveData: () => students.save(),

  checkGetStudentById,
  addStudent,
  addFirstStudents: () => firstStudents.forEach(addStudent),
  addStudentToGetList,
  getWaitGetStudentListById: (id: number) => vo.waitGetStudentList[id],
  addWaitGetStudentInfoById,
  getVideoNotGetStudentId: () =>
    Cfg.Student.filter({ unlockKind: personUnlock.videos }).find(({ id }) => !checkGetStudentById(id))?.id ?? -1,
  getWaitGetStudentApplyById: (id: number) => vo.waitGetApplyStudentList[id],
  /** Only counts progress: the exchange screen hands the pupil over. */
  addWaitGetApplyStudentInfoById(id: number, n: number) {
    addProgress(vo.waitGetApplyStudentList, id, n)
    students.save()
  },

  checkInSeatByStudentId,
  getStudentSeatIndexArr: () => vo.studentSeatIndexArr,
  studentSitDown,
  studentLeaveSeat,
  studentExchangeSeat,

  getStudentArchives: () => vo.studentArchives,
  setStudentArchives(archives: typeof vo.studentArchives) {
    vo.studentArchives = archives
    students.save()
  },
}

export const StudentData = { GetInstance: () => studentData }
