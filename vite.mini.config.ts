/** For hosts without a page: one file that loads no code, and the fonts beside it. */
import { join } from 'node:path'
import { defineConfig } from 'vite'
import { pictures } from './tools/pictures/plugin.ts'

const missing = join(import.meta.dirname, 'src/engine/missing.ts')

export default defineConfig({
  plugins: [pictures('miniRelease')],
  build: {
    outDir: 'dist-mini',
    target: 'es2018',
    lib: { entry: 'src/mini.ts', formats: ['iife'], name: 'kaiqiaoba', fileName: () => 'game.js' },
    license: { fileName: 'licences.md' },
    rolldownOptions: {
      transform: {
        inject: {
          Function: [missing, 'noCode'],
          navigator: [missing, 'navigator'],
          performance: [missing, 'performance'],
          structuredClone: [missing, 'structuredClone'],
        },
      },
    },
  },
})
