/** Draws pictures when the development server is asked for them, and all that are needed into a release. */
import { execFileSync } from 'node:child_process'
import { extname, join, sep } from 'node:path'
import { type Connect, createServer, type Plugin, type Rolldown, type ViteDevServer } from 'vite'

const root = join(import.meta.dirname, '../..')
const writeNames = () => execFileSync(process.execPath, [join(root, 'tools/pictures/names.js')], { stdio: 'inherit' })

/** Loads a tool through the server, so that a changed drawing shows without a restart. */
const tool = <T>(server: ViteDevServer, name: string) => server.ssrLoadModule(`/tools/pictures/${name}.ts`) as Promise<T>

const shown = new Set<string>()

async function warn(server: ViteDevServer) {
  const arts = [...shown]
  shown.clear()
  if (arts.length === 0) return
  const { mentionedArt } = await tool<typeof import('./release.ts')>(server, 'release')
  const mentioned = await mentionedArt()
  for (const art of arts)
    if (mentioned?.has(art) === false)
      server.config.logger.warn(`[pictures] A release will lack "${art}": mention it where its module loads, not later`)
}

const types: Record<string, string> = {
  '.webp': 'image/webp',
  '.png': 'image/png',
  '.json': 'application/json',
  '.woff2': 'font/ttf',
}

async function serve(server: ViteDevServer, url: URL): Promise<Buffer | null> {
  if (/^\/(art\/[\w-]+\.png|manifest\.json)$/.test(url.pathname)) {
    const { emblems } = await tool<typeof import('./emblems.ts')>(server, 'emblems')
    return (await emblems[url.pathname.slice(1)]?.()) ?? null
  }
  const font = /\/art\/(\w+\.woff2)$/.exec(url.pathname)?.[1]
  if (font) {
    const { fonts, isFontFile } = await tool<typeof import('./font.ts')>(server, 'font')
    return isFontFile(font) ? fonts[font].whole() : null
  }
  const art = /\/art\/(.+)\.webp$/.exec(decodeURIComponent(url.pathname))?.[1]
  if (!art) return null
  shown.add(art)
  const { render } = await tool<typeof import('./render.ts')>(server, 'render')
  return render(art, Number(url.searchParams.get('size')) || 200)
}

/** Keeps the list of our own drawings true while they are changed. */
function watchDrawings(server: ViteDevServer) {
  server.watcher.on('all', (_, file) => {
    if (!file.includes(join('art', 'things') + sep) || !file.endsWith('.svg')) return
    try {
      writeNames()
    } catch {
      // The drawing may be half-written: the tool has already printed what is wrong.
    }
  })
  // Errors are ignored: while a module is broken, nobody can tell which pictures a release will lack.
  const watch = setInterval(() => void warn(server).catch(() => {}), 15_000).unref()
  server.httpServer?.on('close', () => clearInterval(watch))
}

const answer =
  (server: ViteDevServer): Connect.NextHandleFunction =>
  async (request, response, next) => {
    try {
      const url = new URL(request.url ?? '/', 'http://localhost')
      const file = await serve(server, url)
      if (!file) return next()
      response.setHeader('Content-Type', types[extname(url.pathname)]!)
      response.setHeader('Cache-Control', 'no-cache')
      response.end(file)
    } catch (error) {
      next(error)
    }
  }

type Files = Awaited<ReturnType<typeof import('./release.ts')['release']>>

/** Writes into the page what it loads first, the fingerprints of the files and the picture of a shared link. */
async function completePage(server: ViteDevServer, bundle: Rolldown.OutputBundle, files: Files) {
  const page = bundle['index.html']
  if (page?.type !== 'asset') return
  const { writeFirstFiles } = await tool<typeof import('./firstFiles.ts')>(server, 'firstFiles')
  const { writeFingerprints } = await tool<typeof import('./fingerprints.ts')>(server, 'fingerprints')
  const { nameLinkPicture } = await tool<typeof import('./emblems.ts')>(server, 'emblems')
  const parts = Object.values(bundle).filter(file => file.type === 'chunk' && file.name === 'list')
  const names = parts.map(({ fileName }) => fileName)
  page.source = nameLinkPicture(writeFingerprints(writeFirstFiles(`${page.source}`, names), files))
}

/** `beside`: which files a release gets beside its code. */
export function pictures(beside: 'release' | 'miniRelease' = 'release'): Plugin {
  return {
    name: 'pictures',
    config: () => void writeNames(),
    configureServer(server) {
      watchDrawings(server)
      server.middlewares.use(answer(server))
    },
    generateBundle: {
      // Runs last, when index.html is in the bundle.
      order: 'post',
      async handler(_, bundle) {
        // With the settings of this very build: they can name words for the font.
        const { mode } = this.environment.config
        const server = await createServer({
          root,
          mode,
          server: { middlewareMode: true, ws: false, watch: null },
          logLevel: 'error',
        })
        try {
          const files = await (await tool<typeof import('./release.ts')>(server, 'release'))[beside]()
          for (const [fileName, source] of files) this.emitFile({ type: 'asset', fileName, source })
          await completePage(server, bundle, files)
        } finally {
          await server.close()
        }
      },
    },
  }
}
