/** Music and effects by name: which clips there are, and where their files lie. The engine plays them. */
import { effects, loops } from './names.ts'

export { effects, loops }

/** Aliases under which levels and screens play a clip. */
const otherNames = {
  movra_dasp_boxing: 'box',
  movra_dasp_clickstage: 'switch',
  movra_dasp_newYear: 'newYear',
  movra_dasp_scale: 'scale',
  movra_dasp_smash: 'smash',
  movrb_dasp_bullet: 'bullet',
  movrb_dasp_curtain: 'curtain',
  movrb_dasp_kiss: 'kiss',
} as const satisfies Record<string, Effect>

export type Effect = (typeof effects)[number]
export type Loop = keyof typeof loops
export type Clip = Effect | Loop | keyof typeof otherNames

/** Signals a wrong answer: the screen that runs a level listens for this clip, and takes a heart whenever it is played. */
export const WRONG_ANSWER: Clip = 'movra_dasp_error'

const known = new Set<string>([...effects, ...Object.keys(loops), ...Object.keys(otherNames)])

/** Whether a string is the name of a clip. */
export const isClip = (name: string): name is Clip => known.has(name)

/** Address relative to the page. A release only contains the clips that some module names. */
export function clipUrl(name: Clip): string {
  const file = name in otherNames ? otherNames[name as keyof typeof otherNames] : name
  return `${import.meta.env?.DEV ? '/src/sound/clips' : 'sound'}/${file}.mp3`
}

/** Where a looped clip starts and jumps back, in seconds; undefined for effects. */
export const loopOf = (name: Clip): { loopStart: number; loopEnd: number } | undefined => loops[name as Loop]
