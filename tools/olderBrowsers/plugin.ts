/** Writes a release in such a way that the oldest browsers that play can read it: package.json names them. */
import type { Plugin } from 'vite'
import game from '../../package.json' with { type: 'json' }
import { hardFormsIn } from './words.js'

// Chromium 83 stumbles only over the hard forms: without `?.` the code would grow for all.
const target = game.browserslist.filter(name => !name.startsWith('chrome')).map(name => name.replace(' ', ''))

export const olderBrowsers = (): Plugin => ({
  name: 'older-browsers',
  apply: 'build',
  config: () => ({ build: { target } }),
  generateBundle(_, bundle) {
    for (const part of Object.values(bundle))
      for (const form of part.type === 'chunk' ? hardFormsIn(part.code) : [])
        this.error(`${part.fileName}: not every browser that plays the game knows ${form}`)
  },
})
