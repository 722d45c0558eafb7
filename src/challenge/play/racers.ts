/** Who races: the player and three classmates, under names that are drawn for each match. */
import { useArt } from '../../art/index.ts'
import { type Face, headArt, type PersonLook, personArt, type Who } from '../../art/people/names.ts'
import { GameData, NicknamePool } from '../../data/index.ts'
import { shuffled } from '../../engine/index.ts'

const PLAYER: Who = 'xiaoming'
const classmates = ['moli', 'qiang', 'doudou', 'lele', 'xiaohong', 'tiedan'] as const
/** Classmates whose names are also random nicknames: an opponent with such a name looks like that classmate. */
const namesakes: { readonly [name: string]: Who } = {
  小茉莉: 'moli',
  阿强: 'qiang',
  豆豆: 'doudou',
  乐乐: 'lele',
  铁蛋: 'tiedan',
}

const faces = { calm: 'smile', right: 'laugh', wrong: 'pain' } as const satisfies { [mood: string]: Face }
export type Mood = keyof typeof faces
/** The racers' poses: during matchmaking, and on the podium by rank. */
export const stances = {
  joins: { pose: 'wave' },
  ready: { pose: 'cheer' },
  first: { pose: 'jump' },
  second: { pose: 'raise' },
  third: { pose: 'stand', face: 'wink' },
  fourth: { pose: 'cry' },
} as const satisfies { [stance: string]: PersonLook }
export type Stance = keyof typeof stances

export const HEAD = 96
export const FIGURE = 220
for (const who of [PLAYER, ...classmates]) {
  for (const face of Object.values(faces)) useArt(headArt(who, face), HEAD)
  for (const look of Object.values(stances)) useArt(personArt(who, look), FIGURE)
}

/** The player (0) and the opponents, by the numbers of their cards. */
const racers: Who[] = [PLAYER, ...classmates.slice(0, 3)]

export const headOf = (card: number, mood: Mood = 'calm') => headArt(racers[card]!, faces[mood])
export const opponentFaces = () => [1, 2, 3].map(card => headOf(card))
export const figureOf = (card: number, stance: Stance) => personArt(racers[card]!, stances[stance])

/** All pictures of the racers, in the order in which they are needed. */
export const racersArt = () => [
  ...Object.keys(faces).flatMap(mood => racers.map((_, card) => headOf(card, mood as Mood))),
  ...Object.keys(stances).flatMap(stance => racers.map((_, card) => figureOf(card, stance as Stance))),
]

/** Three opponents with three different names, none of them the player's. */
export function drawOpponents() {
  const game = GameData.GetInstance()
  const names = shuffled(NicknamePool.filter(name => name !== game.getNickName())).slice(0, 3)
  const named = names.map(name => namesakes[name])
  const others = shuffled(classmates.filter(who => !named.includes(who)))
  racers.splice(1, 3, ...named.map((who, i) => who ?? others[i]!))
  game.setAiNames(names)
  return names
}
