/** Fetches the files of pictures: most lie alone, those of the first screens in a bundle. */
import { unbundle } from '../bundle.ts'
import { distrustCache, fetchFile } from './fetchFile.ts'
import { fetchOnce } from './loadOnce.ts'

/** At low priority: code chunks must come first, since they ask for further pictures. */
const fetchLast = (address: string) => fetchFile(address, { priority: 'low' })

const bundles = new Map<string, Promise<ReturnType<typeof unbundle>>>()

/** `address`: that of a file, or `file.bin#name` for what lies in a bundle. */
export async function fetchPicture(address: string): Promise<Blob> {
  const [, file, name] = /^(.+\.bin)#(.+)$/.exec(address) ?? []
  if (!file || !name) return fetchLast(address)
  const bundle = openBundle(file)
  const bytes = (await bundle).get(name)
  if (bytes) return new Blob([bytes])
  // The cached copy may be of another release: a retry fetches the bundle again.
  if (bundles.get(file) === bundle) {
    bundles.delete(file)
    distrustCache(file)
  }
  throw new Error(`Nothing lies at ${address}`)
}

/** Fetches a bundle once for all pictures in it. */
const openBundle = (file: string) =>
  fetchOnce(bundles, file, async () => {
    const blob = await fetchLast(file)
    return unbundle(new Uint8Array(await blob.arrayBuffer()))
  })
