/** Transpiles a release for the oldest supported browsers: package.json names them. */
import type { Plugin } from 'vite'
import game from '../../package.json' with { type: 'json' }
import { unsupportedSyntaxIn } from './features.js'

// Without Chrome: its oldest version fails at one rare form of `?.`, for which the build would rewrite every `?.`. Such forms are
// refused below.
export const target = game.browserslist.filter(name => !name.startsWith('chrome')).map(name => name.replace(' ', ''))

export const olderBrowsers = (): Plugin => ({
  name: 'older-browsers',
  apply: 'build',
  config: () => ({ build: { target } }),
  generateBundle(_, bundle) {
    for (const part of Object.values(bundle))
      for (const form of part.type === 'chunk' ? unsupportedSyntaxIn(part.code) : [])
        this.error(`${part.fileName}: not every browser that plays the game knows ${form}`)
  },
})
