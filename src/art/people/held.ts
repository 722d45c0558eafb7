/** Things in people's hands: any icon or thing of the game. */
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { put } from './svg.ts'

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
  microphone: [38, 20],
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
export function drawHeld(name: string, x: number, y: number, oneHand: boolean): string {
  const { art, width, height, left, top } = source(name)
  const [size, turn = 0] = sizes[name] ?? [44]
  const scale = size / Math.max(width, height)
  const low = oneHand ? 0.82 : 0.6
  return put(put(art, (-left - width / 2) * scale, (-top - height * low) * scale, 0, scale), x, y, turn)
}
