/** The release runs from any path of any web server. Tests beside the code run in Node, those in tests/ drive Chromium. */
import { defineConfig } from 'vitest/config'
import { pictures } from './tools/pictures/plugin.ts'

export default defineConfig({
  base: './',
  plugins: [pictures()],
  build: { outDir: 'dist', target: 'es2022', assetsInlineLimit: 0 },
  test: {
    projects: [
      { extends: true, test: { name: 'node', include: ['src/**/*.test.ts', 'tools/**/*.test.ts'] } },
      { extends: true, test: { name: 'browser', include: ['tests/**/*.test.ts'] } },
    ],
  },
})
