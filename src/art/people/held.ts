/** Things in people's hands: any icon or thing of the game. */
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { area, box, dot, line, type Point, put } from './svg.ts'

/** What the icons lack, 32 by 32: a phone from behind, a pointer, boards to write on. */
export const ownHeld = {
  phone:
    box(7, 1, 18, 30, '#4a5a9a', 4) +
    box(9.5, 3.5, 7, 9, '#34406f', 3) +
    dot(13, 6, 1.8, '#9fd8f7') +
    dot(13, 10, 1.8, '#9fd8f7'),
  pointer: line('M6,31 L15,4', '#8a5535', 2) + dot(15.3, 3, 2, '#f4454f'),
  sign: line('M16,14 V32', '#b98350', 2.4) + box(0, 0, 32, 19, '#d9a066', 2.5) + box(1.6, 1.6, 28.8, 15.8, '#fff8e6', 1.5),
  board: box(0, 5, 32, 21, '#d9a066', 2.5) + box(1.6, 6.6, 28.8, 17.8, '#fff8e6', 1.5),
  paper: area('M4,1 H24 L28,5 V31 H4Z', '#ffffff') + line('M9,9 H23 M9,14 H23 M9,19 H23 M9,24 H17', '#b9c6dc', 1.6),
} as const

interface Icons {
  icons: Record<string, { body: string }>
  aliases?: Record<string, { parent: string }>
}

const root = join(import.meta.dirname, '../../..')
const { icons, aliases = {} } = JSON.parse(
  readFileSync(join(root, 'node_modules/@iconify-json/fluent-emoji-flat/icons.json'), 'utf8'),
) as Icons

/** Height and turn in a hand; others are 44 high and upright. */
const sizes: Record<string, readonly [size: number, turn?: number]> = {
  'open-book': [38],
  'mobile-phone': [30],
  phone: [30],
  pointer: [76, 20],
  sign: [80],
  'green-book': [42],
  microphone: [38, -75],
  pencil: [30],
  hamburger: [34],
  'orange-book': [42],
  umbrella: [90],
  balloon: [70],
  dagger: [60, 180],
  axe: [62],
  'fishing-pole': [80],
}

function source(name: string): { art: string; width: number; height: number; left: number; top: number } {
  if (name in ownHeld) return { art: ownHeld[name as keyof typeof ownHeld], width: 32, height: 32, left: 0, top: 0 }
  const icon = icons[name] ?? icons[aliases[name]?.parent]
  if (icon) return { art: icon.body, width: 32, height: 32, left: 0, top: 0 }
  const file = join(root, 'src/art/things', `${name}.svg`)
  if (!existsSync(file)) throw new Error(`Nobody can hold "${name}": there is no such picture`)
  const svg = readFileSync(file, 'utf8')
  const [left, top, width, height] = /viewBox="([^"]+)"/
    .exec(svg)![1]
    .trim()
    .split(/[\s,]+/)
    .map(Number)
  return { art: svg.replace(/^[\s\S]*?<svg[^>]*>/, '').replace(/<\/svg>\s*$/, ''), width, height, left, top }
}

/** Around the middle of the hand; things held in one hand stand a little above it. */
export function drawHeld(name: string, [x, y]: Point, place: 'hand' | 'chest' | 'overhead'): string {
  const { art, width, height, left, top } = source(name)
  const [size, turn = 0] = sizes[name] ?? [44]
  // Before the chest, larger things would vanish under the chin.
  const scale = Math.min(size, place === 'chest' ? 46 : 90) / Math.max(width, height)
  const low = { hand: 0.82, chest: 0.6, overhead: 0.96 }[place]
  return put(put(art, (-left - width / 2) * scale, (-top - height * low) * scale, 0, scale), x, y, turn)
}
