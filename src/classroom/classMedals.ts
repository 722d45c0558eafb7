/** Medals earned and lost in class reach the player's purse and the experience of the class here, and nowhere else. */
import { Cfg, ClassroomData, change, MyConstans } from '../data/index.ts'

const { msg } = MyConstans

/** The events that ask for it, each with a count. */
export const classMedals = { add: msg.addClassRoomExp, take: msg.subClassRoomExp }

/** The rank that an experience has reached, the next one, and how far the class is between them. */
export function rankOf(experience: number) {
  const ranks = Cfg.ClassRoomLevel.filter({})
  const next = ranks.find(({ medal }) => medal > experience)
  const reached = (next ? ranks[ranks.indexOf(next) - 1] : ranks.at(-1))!
  const share = next ? (experience - reached.medal) / (next.medal - reached.medal) : 1
  return { reached, next, share }
}

/** A rank is never lost; at the top one only the purse changes. */
export function bookMedals(medals: number) {
  const classroom = ClassroomData.GetInstance()
  const experience = classroom.getClassRoomExp()
  const { reached, next } = rankOf(experience)
  if (next) classroom.setClassRoomExp(Math.max(reached.medal, experience + medals))
  change({ medals })
}
