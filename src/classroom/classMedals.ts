/** The only place that books medals earned or lost in class: in the player's own count, and as experience of his class. */
import { Cfg, ClassroomData, change, MyConstans } from '../data/index.ts'

const { msg } = MyConstans

/** The events that add and take away medals; each carries the number of medals. */
export const medalEvents = { add: msg.addClassRoomExp, take: msg.subClassRoomExp }

/** The rank that an experience has reached, the next one, and how far the class is between them. */
export function rankOf(experience: number) {
  const ranks = Cfg.ClassRoomLevel.rows
  const next = ranks.find(({ medal }) => medal > experience)
  const reached = (next ? ranks[ranks.indexOf(next) - 1] : ranks.at(-1))!
  const fraction = next ? (experience - reached.medal) / (next.medal - reached.medal) : 1
  return { reached, next, fraction }
}

/** The class never loses a rank; at the highest one only the player's own medals change. */
export function bookMedals(medals: number) {
  const classroom = ClassroomData.GetInstance()
  const experience = classroom.getClassRoomExp()
  const { reached, next } = rankOf(experience)
  if (next) classroom.setClassRoomExp(Math.max(reached.medal, experience + medals))
  change({ medals })
}
