/** The one font of the game, with plainer digits and Latin letters beside it. Load it before the first text is drawn. */
export const FONT = 'KuaiLe'

const files = { 'kuaile.woff2': {}, 'letters.woff2': { unicodeRange: 'U+21-7E' } }

export async function loadFont(): Promise<void> {
  const faces = Object.entries(files).map(([file, range]) => new FontFace(FONT, `url(art/${file})`, range).load())
  for (const face of await Promise.all(faces)) document.fonts.add(face)
}
