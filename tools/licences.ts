/** Adds the notices of fonts, pictures and music to those of the libraries, which Vite writes into a release. */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin } from 'vite'

const FILE = 'licences.md'

/**
 * Two are copies, because what we install lacks them: LICENSE_FLUID is the file COPYING of the sound font's source, and
 * LICENSE_FLUENT_EMOJI is Microsoft's licence as the npm package fluentui-emoji-js has it.
 */
const sources = {
  'ZCOOL KuaiLe, a font': 'node_modules/@expo-google-fonts/zcool-kuaile/LICENSE_FONT',
  'Fredoka, a font': 'node_modules/@expo-google-fonts/fredoka/LICENSE_FONT',
  'LXGW WenKai, a font in pictures': 'node_modules/@fontsource/lxgw-wenkai/LICENSE',
  'Fluent Emoji, in pictures': 'tools/pictures/LICENSE_FLUENT_EMOJI',
  'Fluid (R3) General MIDI SoundFont, in music': 'tools/sound/LICENSE_FLUID',
}

const notices = () =>
  Object.entries(sources).map(
    ([name, file]) => `\n## ${name}\n\n${readFileSync(join(import.meta.dirname, '..', file), 'utf8').trim()}\n`,
  )

export function licences(): Plugin {
  return {
    name: 'licences',
    apply: 'build',
    config: () => ({ build: { license: { fileName: FILE } } }),
    generateBundle: {
      // Runs last, when Vite has written the notices of the libraries.
      order: 'post',
      handler(_, bundle) {
        const file = bundle[FILE]
        if (file?.type !== 'asset') return this.error(`Vite has written no ${FILE}`)
        file.source = `${file.source}${notices().join('')}`
      },
    },
  }
}
