/** Every lesson begins here: the course is chosen and counted, then the room is told how to go on. */
import { ClassroomData } from '../data/index.ts'
import { gameEvents } from '../framework/index.ts'
import { sendCourseEvent } from './courseEvents.ts'

/** `event`: straight to the lesson, or by way of the warm-up. */
export function beginLesson(course: number, event: string) {
  ClassroomData.GetInstance().setCurCourseId(course)
  sendCourseEvent('begun', course)
  gameEvents.emit(event)
}
