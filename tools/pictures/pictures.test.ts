import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import sharp from 'sharp'
import { describe, expect, test, vi } from 'vitest'
import { placeNames } from '../../src/art/places/index.ts'
import { scenes } from '../../src/art/scenes/index.ts'
import { questionBanks } from '../../src/data/Cfg.ts'
import { Cfg } from '../../src/data/index.ts'
import { fillQuestionBanks } from '../../src/data/questions/index.ts'
import { draw } from './draw.ts'
import { cutSides } from './edges.ts'
import { nameLinkPicture } from './emblems.ts'
import { missingCharacters } from './font.ts'
import { lettering } from './lettering.ts'
import { mentionedArt } from './release.ts'
import { paint, render } from './render.ts'

const things = readdirSync(join(import.meta.dirname, '../../src/art/things'))
  .filter(file => file.endsWith('.svg'))
  .map(file => file.slice(0, -4))
const ours = [...things, ...placeNames.map(place => `place/${place}`), ...Object.keys(scenes)]

describe('pictures', () => {
  test('each of our drawings can be drawn, and shows something', async () => {
    const faults = await Promise.all(
      ours.map(async art => {
        try {
          const opacity = await sharp(await paint(art, 48, 48))
            .ensureAlpha()
            .extractChannel(3)
            .raw()
            .toBuffer()
          return Math.max(...opacity) < 60 ? `${art} shows nothing` : null
        } catch (error) {
          return `${art}: ${error}`
        }
      }),
    )
    expect(faults.filter(Boolean)).toEqual([])
  })

  test('no picture of the game is cut at its edge', async () => {
    const shown = new Set([...things, ...((await mentionedArt())?.keys() ?? [])])
    expect(shown.size).toBeGreaterThan(2000)
    expect((await Promise.all([...shown].map(cutSides))).flat()).toEqual([])
  })

  test('a drawing fills its picture at one and a half pixels a unit', async () => {
    const { width, height } = await sharp(await render('school-desk', 200)).metadata()
    expect(width).toBe(300)
    expect(height).toBe(Math.ceil((300 * 130) / 240))
  })

  test.each([
    ['', 'art/link.png'],
    ['https://example.org/class/', 'https://example.org/class/art/link.png'],
    ['https://example.org/class/index.html', 'https://example.org/class/art/link.png'],
  ])('where players open the game at "%s", a shared link shows %s', (address, picture) => {
    vi.stubEnv('VITE_PAGE_ADDRESS', address)
    expect(nameLinkPicture('<meta property="og:image" content="art/link.png" />')).toContain(`"${picture}"`)
    vi.unstubAllEnvs()
  })

  test('every chapter has a cover', () => {
    const tables = [Cfg.Chapter, Cfg.ChapterAuditing, Cfg.ChapternewYear, Cfg.ChaptergaoKao]
    const missing = tables.flatMap(table => table.rows.filter(({ Texture }) => !scenes[`scene/cover/${Texture}`]))
    expect(missing).toEqual([])
  })

  test('every question has its picture, in letters that the fonts have', () => {
    fillQuestionBanks()
    const questionPictures = questionBanks.flatMap(bank => bank.rows.flatMap(({ picture }) => picture ?? []))
    for (const picture of new Set(questionPictures)) expect(draw(picture)).toContain('</svg>')
  })

  test('there is no picture for an unknown name', () => {
    expect(() => draw('no-such-thing')).toThrow('There is no picture "no-such-thing"')
    expect(() => draw('../places/index')).toThrow('There is no picture')
  })

  test('words in drawings become outlines without holes in their data', () => {
    const path = lettering('<text x="150" y="16" font-size="15" text-anchor="middle" fill="red">desktop 通关 &amp;</text>')
    expect(path).toMatch(/^<path fill="red" d="M[^"]+"\/>$/)
    expect(path).not.toContain('NaN')
  })

  test('the font has every character that the sources write', () => {
    expect(missingCharacters()).toEqual([])
  })
})
