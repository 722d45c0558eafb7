/**
 * Cache busting. Pictures, sounds and fonts keep their names from release to release, and where a server does not say how long a
 * file may be kept, browsers guess: so each is asked for with a fingerprint of its content. The build writes them into index.html,
 * one for a group of files: a fingerprint for each file would take longer to download than an update saves.
 */
const GROUPS = 128
/** Characters of each fingerprint. */
export const LENGTH = 4

/** All pictures of a person share a group, since they change together. */
const person = /^art\/(?:person|head|part)\/(\w+)/

function groupOf(file: string) {
  let hash = 0
  for (const character of person.exec(file)?.[1] ?? file) hash = (hash * 31 + character.charCodeAt(0)) % 65521
  return hash % GROUPS
}

/** The files of each group, for the build. */
export function groupFiles(files: Iterable<string>) {
  const groups: string[][] = Array.from({ length: GROUPS }, () => [])
  for (const file of [...files].sort()) groups[groupOf(file)]!.push(file)
  return groups
}

/** The fingerprints in the page; empty on the development server. */
export const fingerprintsOf = (page: Document) => page.querySelector<HTMLMetaElement>('meta[name=fingerprints]')?.content ?? ''

/** The address of a file, with its fingerprint; files of code have one in their names already. */
export function withFingerprint(file: string, fingerprints?: string) {
  if (!/^(art|sound)\//.test(file)) return file
  const all = fingerprints ?? fingerprintsOf(document)
  const start = groupOf(file) * LENGTH
  return all ? `${file}?${all.slice(start, start + LENGTH)}` : file
}
