/** Writes the page's own scripts into index.html, which names their files: they run before any other file has come. */
import { join } from 'node:path'
import { build, type Plugin, type Rolldown } from 'vite'
import { target } from './olderBrowsers/plugin.ts'

const root = join(import.meta.dirname, '..')
const PLACE = /<script inline src="\/(.+?)"><\/script>/g

/** Short names, but no other words and signs than in the source: some scripts are for browsers that know no newer ones. */
const minify = { mangle: true, compress: false, codegen: { removeWhitespace: false } }

async function compile(file: string) {
  const built = await build({
    root,
    configFile: false,
    logLevel: 'warn',
    build: {
      write: false,
      target,
      lib: { entry: join(root, file), formats: ['iife'], name: 'page' },
      rolldownOptions: { output: { minify } },
    },
  })
  const [{ output }] = built as [Rolldown.RolldownOutput]
  return output[0].code
}

async function writeScripts(page: string) {
  for (const [tag, file] of page.matchAll(PLACE)) {
    const code = await compile(file!)
    page = page.replace(tag, () => `<script>${code}</script>`)
  }
  return page
}

export const pageScripts = (): Plugin => ({
  name: 'page-scripts',
  transformIndexHtml: { order: 'pre', handler: writeScripts },
  hotUpdate({ file }) {
    if (file.includes('/src/engine/browser/page/')) this.environment.hot.send({ type: 'full-reload' })
  },
})
