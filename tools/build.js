/** Leaves in dist/ a folder that any web server can serve from any path; with the word `mini` in dist-mini/ one for hosts without a page. */
import { join } from 'node:path'
import { makeRelease, sizeOf } from './release.js'
import { findChromium, installPackages, root } from './setup.js'

const [word, ...more] = process.argv.slice(2)
if ((word && word !== 'mini') || more.length > 0) {
  console.error(`There is no "${[word, ...more].join(' ')}" to build, only: npm run build, and npm run build -- mini`)
  process.exit(1)
}
installPackages()

const name = word ? 'dist-mini' : 'dist'
console.log(word ? 'Building the game for hosts without a page …' : 'Building the release. Its pictures take some minutes …')
if (!(await makeRelease(name))) process.exit(1)
console.log(`It lies in ${join(root, name)}: ${(sizeOf(join(root, name)) / 1e6).toFixed(1)} MB`)
if (word) console.log('Open the folder with the host’s own developer tool.')
else {
  console.log(`First download: ${await firstDownload()}`)
  console.log('PUBLISHING.md tells what a web server should do.')
}

/** As a browser loads it, if there is one: the release is whole in any case. */
async function firstDownload() {
  if (!findChromium()) return 'not measured, as that takes Chromium'
  const { launchChromium } = await import('./chromium.js')
  const { firstVisit } = await import('./bench/boot.js')
  let browser
  try {
    browser = await launchChromium()
    const { size } = await firstVisit(browser, root)
    return `${Math.round(size / 1000)} KB, if the server compresses .js files`
  } catch (error) {
    return `not measured, as Chromium fails: ${/** @type {Error} */ (error).message.split('\n')[0]}`
  } finally {
    await browser?.close()
  }
}
