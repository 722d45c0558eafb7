/** The files that the first screens show, by which the page can ask for them before any code has come. */
export interface FirstFiles {
  /** The code of the chapter list. */
  code: string[]
  /** In the order in which they are seen. */
  pictures: string[]
  /** Pictures that only those see who play for the first time. */
  forNewPlayers: string[]
}

/** Written into the page by the build: tools/pictures/firstFiles.ts. Empty on the development server. */
export function readFirstFiles(): FirstFiles {
  const { content } = document.querySelector<HTMLMetaElement>('meta[name=first-files]')!
  return { code: [], pictures: [], forNewPlayers: [], ...JSON.parse(content) }
}
