/** In a release the game itself brings the parts of its code: src/engine/browser/code.ts tells why. */
import type { Plugin } from 'vite'

const partImport = /\bimport\((["'`])\.\/([^"'`]+)\1\)/g
/** Any other import while the game runs, but for the one in code.ts itself. */
const otherImport = /\bimport\((?![\w$]+\)).{0,60}/

export function ownCode(): Plugin {
  return {
    name: 'own-code',
    apply: 'build',
    config: () => ({ build: { modulePreload: false } }),
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        /** The files that this one needs, then itself. The first one of all comes with the page. */
        const withNeeded = (name: string, above: string[] = []): string[] => {
          const part = bundle[name]
          if (part?.type !== 'chunk' || part.isEntry) return []
          if (above.includes(name))
            this.error(`${name} and ${above.at(-1)} need each other: tools/parcels.ts can put them in one`)
          return [...new Set(part.imports.flatMap(needed => withNeeded(needed, [...above, name]))), name]
        }
        let count = 0
        for (const part of Object.values(bundle)) {
          if (part.type !== 'chunk') continue
          const folder = part.fileName.slice(0, part.fileName.lastIndexOf('/') + 1)
          part.code = part.code.replace(partImport, (_, _quote, name) => {
            count++
            return `bringCode(${withNeeded(folder + name).map(file => JSON.stringify(file))})`
          })
          const other = otherImport.exec(part.code)?.[0]
          if (other) this.error(`tools/code.ts does not know how to bring what ${part.fileName} imports: ${other}`)
        }
        if (count === 0) this.error('tools/code.ts finds no import of a part: does Vite write them in another way now?')
      },
    },
  }
}
