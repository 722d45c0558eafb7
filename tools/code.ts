/** In a release the game itself loads its code chunks: src/engine/browser/code.ts tells why. */
import type { Plugin, Rolldown } from 'vite'

type Chunk = Rolldown.OutputChunk

const chunkImport = /\bimport\((["'`])\.\/([^"'`]+)\1\)/g
/** Dynamic imports that were not rewritten; the one in src/engine/browser/code.ts is allowed. */
const otherImport = /\bimport\((?![\w$]+\)).{0,60}/
/** Arguments of Vite's own import helper which mean that nothing else is to be preloaded. */
const nothingElse = ',[],import.meta.url'
const level = /[\\/]src[\\/]levels[\\/].+[\\/]-?\d+\.ts$/
const rooms = ['popups', 'campus', 'classroom']

class Chunks {
  constructor(
    private readonly bundle: Rolldown.OutputBundle,
    private readonly build: Rolldown.PluginContext,
  ) {}

  /** The chunks that this one needs, then itself. The entry chunk is left out: it comes with the page. */
  private withNeeded(name: string, above: string[] = []): string[] {
    const chunk = this.bundle[name]
    if (chunk?.type !== 'chunk' || chunk.isEntry) return []
    if (above.includes(name)) this.build.error(`${name} and ${above.at(-1)} need each other: tools/chunks.ts can put them in one`)
    return [...new Set(chunk.imports.flatMap(needed => this.withNeeded(needed, [...above, name]))), name]
  }

  /** Refuses a level that would load a whole room: the player would wait for it in the middle of a chapter. */
  refuseRooms({ facadeModuleId: file, fileName }: Chunk) {
    if (!file || !level.test(file)) return
    const brought = this.withNeeded(fileName).map(name => this.bundle[name] as Chunk)
    const ofRooms = brought.filter(({ name }) => rooms.includes(name)).flatMap(({ moduleIds }) => moduleIds)
    if (ofRooms.length === 0) return
    const needed = new Set([file])
    for (const id of needed) for (const next of this.build.getModuleInfo(id)?.importedIds ?? []) needed.add(next)
    const both = ofRooms.filter(id => needed.has(id)).join(', ')
    this.build.error(`${file} would bring a whole room: tools/chunks.ts can put into "shared" what both need: ${both}`)
  }

  /** Has the game itself load what this chunk imports; returns how many imports there were. */
  rewriteImports(chunk: Chunk) {
    const folder = chunk.fileName.slice(0, chunk.fileName.lastIndexOf('/') + 1)
    /** Hundreds of levels need the same files: each list of files is written once. */
    const lists: string[] = []
    let count = 0
    const code = chunk.code.replaceAll(nothingElse, '').replace(chunkImport, (_, _quote, name) => {
      count++
      const needed = JSON.stringify(this.withNeeded(folder + name).slice(0, -1))
      if (!lists.includes(needed)) lists.push(needed)
      return `bringCode("${folder}${name}",needed[${lists.indexOf(needed)}])`
    })
    chunk.code = lists.length > 0 ? `const needed=[${lists}];${code}` : code
    const other = otherImport.exec(chunk.code)?.[0]
    if (other) this.build.error(`tools/code.ts does not know how to bring what ${chunk.fileName} imports: ${other}`)
    return count
  }
}

export function ownCode(): Plugin {
  return {
    name: 'own-code',
    apply: 'build',
    config: () => ({ build: { modulePreload: false } }),
    // Leaves out PixiJS's loader for sprite sheets, which the game does not use.
    transform: { filter: { id: /pixi\.js[\\/]lib[\\/]spritesheet/ }, handler: () => ({ moduleSideEffects: false }) },
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        const chunks = new Chunks(bundle, this)
        let count = 0
        for (const chunk of Object.values(bundle)) {
          if (chunk.type !== 'chunk') continue
          chunks.refuseRooms(chunk)
          count += chunks.rewriteImports(chunk)
        }
        if (count === 0) this.error('tools/code.ts finds no import of a chunk: does Vite write them in another way now?')
      },
    },
  }
}
