/** The one font of the game. Load it before the first text is drawn. */
export const FONT = 'KuaiLe'

export async function loadFont(): Promise<void> {
  document.fonts.add(await new FontFace(FONT, 'url(art/kuaile.woff2)').load())
}
