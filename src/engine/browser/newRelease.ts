/** A new release takes the files of the old one away. Who has the old one open then loads the new one. */

let isReplaced = false

/** After code did not load: is this still the release that the server has? */
export async function lookForNewRelease() {
  try {
    const script = document.querySelector<HTMLScriptElement>('script[type=module][src]')?.getAttribute('src')
    const page = await fetch(location.href, { cache: 'no-store' })
    isReplaced = page.ok && !!script && !(await page.text()).includes(script)
  } catch {
    // Without a line nobody knows.
  }
}

export function renew() {
  if (isReplaced) location.reload()
  return isReplaced
}
