/** Installs what a command needs and the machine lacks: the packages, and Chromium for tests and pictures of scenes. */
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync, statSync } from 'node:fs'
import { createRequire } from 'node:module'
import { delimiter, join, resolve } from 'node:path'
import { fileURLToPath } from 'node:url'

export const root = resolve(fileURLToPath(import.meta.url), '../..')

/**
 * @param {string} why
 * @returns {never}
 */
function stop(why) {
  console.error(why)
  process.exit(1)
}

/**
 * The versions of Node that will do, such as `^20.19.0 || >=22.12.0`: 20 from 20.19 on, and all from 22.12 on.
 * @type {string}
 */
const wanted = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8')).engines.node

/** @param {string} version */
const numbersOf = version => {
  const [major = 0, minor = 0] = (version.match(/\d+/g) ?? []).map(Number)
  return { major, minor }
}
const current = numbersOf(process.versions.node)
const willDo = wanted.split(' || ').some(range => {
  const { major, minor } = numbersOf(range)
  return current.major === major ? current.minor >= minor : current.major > major && range.startsWith('>=')
})
if (!willDo) stop(`Node ${process.versions.node} is too old: install a version that fits ${wanted}, best the newest.`)

/**
 * Vite reads paths as addresses, in which # and ? end the path; Vitest also decodes what stands behind a %.
 * @param {string[]} signs
 */
export function refuseInPath(...signs) {
  const sign = signs.find(one => root.includes(one))
  if (sign) stop(`This does not work in a folder with ${sign} in its path: rename it, or move the game. ${root}`)
}

function isFresh() {
  const installed = join(root, 'node_modules/.package-lock.json')
  // Where NODE_ENV is production, npm leaves out Vite; the names of the pictures are written last.
  const parts = [installed, join(root, 'node_modules/vite'), join(root, 'src/art/names.generated.ts')]
  return parts.every(part => existsSync(part)) && statSync(installed).mtimeMs >= statSync(join(root, 'package-lock.json')).mtimeMs
}

export function installPackages() {
  refuseInPath('#', '?')
  // Some containers set it for all programs. Here each command knows by itself whether it makes a release.
  delete process.env.NODE_ENV
  if (isFresh()) return
  console.log('Installing packages …')
  const { status } = spawnSync('npm ci --include=dev --no-audit --no-fund', { cwd: root, stdio: 'inherit', shell: true })
  if (status !== 0) stop('The packages could not be installed: npm says above what it lacks.')
}

/**
 * Some programs are there, but only say how to install Chromium, or lack libraries. Chrome on Windows would open a window.
 * @param {string} program
 */
const starts = program =>
  existsSync(program) && (process.platform === 'win32' || spawnSync(program, ['--version'], { stdio: 'ignore' }).status === 0)

/** Where the Chromium lies that Playwright downloads. */
const downloaded = () => createRequire(import.meta.url)('playwright-core').chromium.executablePath()

/** Browsers that are not on PATH. Each Windows has Edge. */
const installed = [
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:/Program Files (x86)/Microsoft/Edge/Application/msedge.exe',
]

/** The path of Chromium: from the setting CHROMIUM, or found on this machine. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'microsoft-edge']
  const places = (process.env.PATH ?? '').split(delimiter)
  const programs = names.flatMap(name => places.map(place => join(place, name)))
  const found = [...programs, ...installed, downloaded()].find(starts)
  // The programs that a command starts need not search again.
  if (found) process.env.CHROMIUM = found
  return found
}

/** On Debian and its like, as root. Ubuntu has Chromium only as a snap. */
function installByApt() {
  const isDebian = existsSync('/etc/debian_version') && !/^ID=ubuntu$/m.test(readFileSync('/etc/os-release', 'utf8'))
  if (!isDebian || process.getuid?.() !== 0) return
  /**
   * @param {string[]} args
   * @param {number} [timeout]
   */
  const apt = (args, timeout) =>
    spawnSync('apt-get', args, {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      timeout,
    })
  // Without an answer from its servers, apt would wait for many minutes, and then again for each package.
  if (apt(['update'], 60_000).signal) return
  // A new machine may still be installing its updates: apt waits for them, for five minutes at most.
  apt(['install', '-y', '--no-install-recommends', '-o', 'DPkg::Lock::Timeout=300', 'chromium'])
}

function installByPlaywright() {
  /** @param {string[]} args */
  const playwright = (...args) =>
    spawnSync(process.execPath, [join(root, 'node_modules/playwright-core/cli.js'), ...args], {
      stdio: 'ignore',
      // How long a server may be silent, in each of five tries.
      env: { PLAYWRIGHT_DOWNLOAD_CONNECTION_TIMEOUT: '5000', ...process.env },
    })
  playwright('install', '--no-shell', 'chromium')
  // A plain Linux lacks libraries that it needs; only root can add them without being asked for a password.
  const lacksLibraries = !findChromium() && existsSync(downloaded())
  if (lacksLibraries && process.getuid?.() === 0) playwright('install-deps', 'chromium')
}

export function installChromium() {
  if (findChromium()) return true
  console.log('Installing Chromium …')
  for (const install of [installByApt, installByPlaywright]) {
    install()
    if (findChromium()) return true
  }
  console.error(
    'Chromium is missing: install it with your system’s package manager, or name its program in the setting CHROMIUM.',
  )
  return false
}
