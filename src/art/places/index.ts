/** Where scenes take place: backdrops that fill a level's card. Used by the build; the game knows their names only. */
import { ground } from './kit.ts'

const places = {
  classroom: () => ground('#fff3d9'),
}

export type Place = keyof typeof places
export const placeNames = Object.keys(places) as Place[]
export const isPlace = (name: string): name is Place => Object.hasOwn(places, name)
export const drawPlace = (name: Place): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 340 382.6">${places[name]()}</svg>`
