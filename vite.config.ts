/** Builds a release that runs from any path of any web server. */
import { defineConfig } from 'vitest/config'
import { codeSplitting } from './tools/chunks.ts'
import { ownCode } from './tools/code.ts'
import { licences } from './tools/licences.ts'
import { olderBrowsers } from './tools/olderBrowsers/plugin.ts'
import { pageScripts } from './tools/pageScripts.ts'
import { pictures } from './tools/pictures/plugin.ts'
import { takeSettings } from './tools/settings.ts'

export default defineConfig(env => {
  return {
    define: takeSettings(env),
    base: './',
    plugins: [pageScripts(), pictures(), ownCode(), olderBrowsers(), licences()],
    build: {
      outDir: 'dist',
      assetsInlineLimit: 0,
      // Vite's own advice: tools/chunks.ts has split the code, and the pictures take their time.
      chunkSizeWarningLimit: Number.POSITIVE_INFINITY,
      rolldownOptions: { output: { codeSplitting }, checks: { pluginTimings: false } },
    },
  }
})
