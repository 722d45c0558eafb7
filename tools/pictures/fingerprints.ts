/** Writes the fingerprints of pictures, sounds and fonts into index.html: src/engine/browser/fingerprints.ts tells what for. */
import { createHash } from 'node:crypto'
import { groupFiles, LENGTH, withFingerprint } from '../../src/engine/browser/fingerprints.ts'

const PLACE = 'name="fingerprints" content=""'

function fingerprint(files: ReadonlyMap<string, Uint8Array | string>, names: readonly string[]) {
  const hash = createHash('sha256')
  for (const name of names) hash.update(name).update(files.get(name)!)
  return hash.digest('base64url').slice(0, LENGTH)
}

/** `files`: all files of the release but the code, by their names. */
export function writeFingerprints(page: string, files: ReadonlyMap<string, Uint8Array | string>) {
  if (!page.includes(PLACE)) throw new Error(`index.html has no place for fingerprints: ${PLACE}`)
  const all = groupFiles(files.keys())
    .map(names => fingerprint(files, names))
    .join('')
  return page
    .replace(PLACE, `name="fingerprints" content="${all}"`)
    .replace(/(?<=(?:href|content)=")art\/[^"]+/g, file => withFingerprint(file, all))
}
