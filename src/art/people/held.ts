/** Things in people's hands: any icon or thing of the game. */
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { box, dot, type Point, put } from '../svg.ts'

/** Held things that exist neither as icons nor as pictures of the game, in a square of 32. */
export const ownHeld = {
  'phone-back':
    box(7, 1, 18, 30, '#4a5a9a', 4) +
    box(9.5, 3.5, 7, 9, '#34406f', 3) +
    dot(13, 6, 1.8, '#9fd8f7') +
    dot(13, 10, 1.8, '#9fd8f7'),
} as const

interface Icons {
  icons: Record<string, { body: string }>
  aliases?: Record<string, { parent: string }>
}

const root = join(import.meta.dirname, '../../..')
const { icons, aliases = {} } = JSON.parse(
  readFileSync(join(root, 'node_modules/@iconify-json/fluent-emoji-flat/icons.json'), 'utf8'),
) as Icons

interface Grip {
  size: number
  turn?: number
  /** Where the hand holds the thing, as fractions from the thing's upper left corner. */
  at?: Point
}

/** Where handles lie in many icons. */
const LOW_LEFT = [0.15, 0.85] as const
const LOW_RIGHT = [0.85, 0.87] as const
const grips: Record<string, Grip> = {
  'open-book': { size: 38 },
  'orange-book': { size: 42 },
  'green-book': { size: 42 },
  'mobile-phone': { size: 30 },
  phone: { size: 30 },
  'phone-back': { size: 30 },
  pencil: { size: 30 },
  hamburger: { size: 34 },
  microphone: { size: 38, turn: -75 },
  umbrella: { size: 90, at: [0.5, 0.9] },
  balloon: { size: 76, at: [0.5, 1] },
  'pointer-stick': { size: 84, turn: 118, at: [0.9, 0.5] },
  'sign-board': { size: 84, at: [0.5, 0.88] },
  'magnifying-glass-tilted-left': { size: 52, at: LOW_RIGHT },
  'magnifying-glass-tilted-right': { size: 52, at: LOW_LEFT },
  axe: { size: 64, at: LOW_RIGHT },
  hammer: { size: 54, at: LOW_RIGHT },
  dagger: { size: 60, turn: 180, at: [0.82, 0.18] },
  sword: { size: 84, turn: 12, at: [0.5, 0.82] },
  'bow-and-arrow': { size: 64, at: [0.42, 0.42] },
  broom: { size: 84, at: [0.6, 0.42] },
  'fishing-pole': { size: 76, at: [0.78, 0.82] },
  'magic-wand': { size: 48, at: LOW_LEFT },
  'ping-pong': { size: 44, at: LOW_LEFT },
  fry: { size: 58, at: [0.38, 0.5] },
}

function source(name: string): { art: string; width: number; height: number; left: number; top: number } {
  if (name in ownHeld) return { art: ownHeld[name as keyof typeof ownHeld], width: 32, height: 32, left: 0, top: 0 }
  const icon = icons[name] ?? icons[aliases[name]?.parent ?? '']
  if (icon) return { art: icon.body, width: 32, height: 32, left: 0, top: 0 }
  const file = join(root, 'src/art/things', `${name}.svg`)
  if (!existsSync(file)) throw new Error(`Nobody can hold "${name}": there is no such picture`)
  const svg = readFileSync(file, 'utf8')
  const [left = 0, top = 0, width = 0, height = 0] = /viewBox="([^"]+)"/
    .exec(svg)![1]!
    .trim()
    .split(/[\s,]+/)
    .map(Number)
  return { art: svg.replace(/^[\s\S]*?<svg[^>]*>/, '').replace(/<\/svg>\s*$/, ''), width, height, left, top }
}

const usual = { hand: [0.5, 0.82], chest: [0.5, 0.6], overhead: [0.5, 0.96] } as const

/** Drawn around the middle of the hand, or between both hands. `name` may also be SVG text, which is used as it is. */
export function drawHeld(name: string, [x, y]: Point, position: 'hand' | 'chest' | 'overhead'): string {
  if (name.startsWith('<')) return put(name, x, y)
  const { art, width, height, left, top } = source(name)
  const { size, turn = 0, at = usual.hand }: Grip = grips[name] ?? { size: 44 }
  const [shareX, shareY] = position === 'hand' ? at : usual[position]
  // A larger thing in front of the chest would be hidden by the chin.
  const scale = (position === 'chest' ? Math.min(size, 46) : size) / Math.max(width, height)
  const held = put(art, (-left - width * shareX) * scale, (-top - height * shareY) * scale, { scale })
  return put(held, x, y, { turn: position === 'hand' ? turn : 0 })
}
