/** In a release the game itself loads its code chunks: src/engine/browser/code.ts tells why. */
import { basename } from 'node:path'
import type { Plugin, Rolldown } from 'vite'

type Chunk = Rolldown.RenderedChunk

const level = /[\\/]src[\\/]levels[\\/].+[\\/]-?\d+\.ts$/
const rooms = ['popups', 'campus', 'classroom']

class Chunks {
  constructor(
    private readonly chunks: Record<string, Chunk>,
    private readonly build: Rolldown.PluginContext,
  ) {}

  /** The chunks that this one needs, then itself. The entry chunk is left out: it comes with the page. */
  private withNeeded(name: string, above: string[] = []): string[] {
    const chunk = this.chunks[name]
    if (!chunk || chunk.isEntry) return []
    if (above.includes(name)) this.build.error(`${name} and ${above.at(-1)} need each other: tools/chunks.ts can put them in one`)
    return [...new Set(chunk.imports.flatMap(needed => this.withNeeded(needed, [...above, name]))), name]
  }

  /** Refuses a level that would load a whole room: the player would wait for it in the middle of a chapter. */
  refuseRooms({ facadeModuleId: file, fileName }: Chunk) {
    if (!file || !level.test(file)) return
    const brought = this.withNeeded(fileName).map(name => this.chunks[name]!)
    const ofRooms = brought.filter(({ name }) => rooms.includes(name)).flatMap(({ moduleIds }) => moduleIds)
    if (ofRooms.length === 0) return
    const needed = new Set([file])
    for (const id of needed) for (const next of this.build.getModuleInfo(id)?.importedIds ?? []) needed.add(next)
    const both = ofRooms.filter(id => needed.has(id)).join(', ')
    this.build.error(`${file} would bring a whole room: tools/chunks.ts can put into "shared" what both need: ${both}`)
  }

  /** Has the game itself load what this chunk imports. */
  rewriteImports(code: string, { fileName, dynamicImports }: Chunk) {
    /** Hundreds of levels need the same files: each list of files is written once. No other code has a name like `$needed`. */
    const lists: string[] = []
    let rewritten = code.replace(/, __VITE_PRELOAD__\w*, import\.meta\.url/g, '')
    for (const file of dynamicImports) {
      const written = `import("./${basename(file)}")`
      if (!rewritten.includes(written)) this.build.error(`tools/code.ts does not find how ${fileName} imports ${file}`)
      const needed = JSON.stringify(this.withNeeded(file).slice(0, -1))
      if (!lists.includes(needed)) lists.push(needed)
      rewritten = rewritten.replaceAll(written, `bringCode("${file}", $needed[${lists.indexOf(needed)}])`)
    }
    return lists.length > 0 ? `const $needed = [${lists}];\n${rewritten}` : rewritten
  }
}

export function ownCode(): Plugin {
  return {
    name: 'own-code',
    apply: 'build',
    config: () => ({ build: { modulePreload: false } }),
    // Leaves out PixiJS's loader for sprite sheets, which the game does not use.
    transform: { filter: { id: /pixi\.js[\\/]lib[\\/]spritesheet/ }, handler: () => ({ moduleSideEffects: false }) },
    // Before the chunks get their names, which follow their content: browsers may keep a file for a year.
    renderChunk(code, chunk, _, meta) {
      const chunks = new Chunks(meta.chunks, this)
      chunks.refuseRooms(chunk)
      const rewritten = chunks.rewriteImports(code, chunk)
      // The game knows by its exports that a file has come whole.
      return chunk.exports.length > 0 ? rewritten : `${rewritten}\nexport {}`
    },
  }
}
