/** Builds the game for hosts without a page: all code in one file, and the fonts beside it. */
import { join } from 'node:path'
import { defineConfig, loadEnv } from 'vite'
import { licences } from './tools/licences.ts'
import { pictures } from './tools/pictures/plugin.ts'
import { takeSettings } from './tools/settings.ts'

const polyfills = join(import.meta.dirname, 'src/engine/polyfills/withoutPage.ts')

/** Some hosts call the global object GameGlobal, and may not have put wx, qq or tt into it. */
const named = ['wx', 'qq', 'tt'].map(
  name => `if (typeof ${name} !== 'undefined' && !globalThis.${name}) globalThis.${name} = ${name};`,
)
const banner = `(function (globalThis) {${named.join('')}`
const footer = "})(typeof GameGlobal === 'undefined' ? globalThis : GameGlobal);"

export default defineConfig(env => {
  // Without a page there is no server of the game's own, to which a path could lead.
  const define = takeSettings(env, { VITE_BACKEND: 'address' })
  if (!loadEnv(env.mode, import.meta.dirname).VITE_MEDIA)
    console.warn('VITE_MEDIA is not set: where do the pictures and sounds of dist/ lie? Without it the game finds none.')
  return {
    define,
    plugins: [pictures('miniRelease'), licences()],
    build: {
      outDir: 'dist-mini',
      target: 'es2018',
      lib: { entry: 'src/mini.ts', formats: ['iife'], name: 'kaiqiaoba', fileName: () => 'game.js' },
      rolldownOptions: {
        // Vite's own advice for the authors of plugins: the fonts take their time.
        checks: { pluginTimings: false },
        output: { postBanner: banner, postFooter: footer },
        transform: {
          inject: {
            Function: [polyfills, 'noCode'],
            navigator: [polyfills, 'navigator'],
            performance: [polyfills, 'performance'],
            structuredClone: [polyfills, 'structuredClone'],
          },
        },
      },
    },
  }
})
