/** A new release takes the files of the old one away. Who has the old one open then loads the new one. */

let isReplaced = false
/** Files for which this page cannot ask again: only a new one brings them. */
export const lost = new Set<string>()

const firstScript = (page: Document) => page.querySelector('script[type=module][src]')?.getAttribute('src')

/** After code did not load: is this still the release that the server has? */
export async function lookForNewRelease() {
  try {
    const page = await fetch(location.href, { cache: 'no-store' })
    const [now, latest] = [document, new DOMParser().parseFromString(await page.text(), 'text/html')].map(firstScript)
    // Some networks answer with a page of their own.
    isReplaced = page.ok && !!latest && latest !== now
  } catch {
    // Without a line nobody knows.
  }
}

export function renew() {
  const mustReload = isReplaced || lost.size > 0
  if (mustReload) location.reload()
  return mustReload
}
