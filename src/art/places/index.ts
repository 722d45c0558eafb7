/** Where scenes take place: backdrops that fill a level's card. Drawn by the build; the game itself knows only their names. */
import { home } from './home.ts'
import { nature } from './nature.ts'
import { school } from './school.ts'
import { plains, tales } from './tales.ts'
import { town } from './town.ts'

const places = { ...school, ...home, ...town, ...nature, ...tales, ...plains }

export type Place = keyof typeof places
export const placeNames = Object.keys(places) as Place[]
export const isPlace = (name: string): name is Place => Object.hasOwn(places, name)

/** Cuts a little off both sides, since the card is narrower than the drawings. */
export const drawPlace = (name: Place): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="1.2 0 337.6 380">${places[name]()}</svg>`
