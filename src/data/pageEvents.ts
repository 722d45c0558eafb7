/** Analytics events of the pupils and teachers whom the player is about to win. */
import { statsCtl } from '../framework/index.ts'

const pages: Record<'student' | 'teacher', Record<number, string | undefined>> = {
  student: { 1: 'page068', 2: 'page069', 7: 'page070', 8: 'page071', 9: 'page074' },
  teacher: { 2: 'page072', 3: 'page073' },
}

export function reportPage(who: keyof typeof pages, id: number) {
  const page = pages[who][id]
  if (page) statsCtl.sendMsg(page, id)
}
