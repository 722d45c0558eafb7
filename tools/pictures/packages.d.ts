/** Types for packages that bring none: only for what we use of them. */
declare module 'opentype.js' {
  export interface PathCommand {
    type: string
    [coordinate: string]: number | string
  }
  export interface Font {
    charToGlyphIndex(character: string): number
    getAdvanceWidth(text: string, size: number): number
    getPath(text: string, x: number, y: number, size: number): { commands: PathCommand[] }
  }
  const opentype: { parse(file: ArrayBuffer): Font }
  export default opentype
}

declare module 'subset-font' {
  export default function subsetFont(
    font: Buffer,
    characters: string,
    options: { targetFormat: 'woff2' | 'truetype' },
  ): Promise<Buffer>
}
