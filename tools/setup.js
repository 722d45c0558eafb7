/** Installs what a command needs and the machine lacks: the packages, and Chromium for tests and pictures of scenes. */
import { execFileSync, spawnSync } from 'node:child_process'
import { existsSync, readFileSync, statSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const root = join(import.meta.dirname, '..')
const isFresh = () => {
  const installed = join(root, 'node_modules/.package-lock.json')
  return existsSync(installed) && statSync(installed).mtimeMs >= statSync(join(root, 'package-lock.json')).mtimeMs
}

export function installPackages() {
  if (isFresh()) return
  console.log('Installing packages …')
  execFileSync('npm', ['ci', '--no-audit', '--no-fund'], { cwd: root, stdio: 'inherit', shell: process.platform === 'win32' })
}

/** The path of Chromium: from the setting CHROMIUM, or found on PATH. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome']
  const places = (process.env.PATH ?? '').split(delimiter)
  const apps = [
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
    '/Applications/Chromium.app/Contents/MacOS/Chromium',
  ]
  return [...names.flatMap(name => places.map(place => join(place, name))), ...apps].find(existsSync)
}

export function installChromium() {
  if (findChromium()) return true
  const isDebian = existsSync('/etc/debian_version') && readFileSync('/etc/os-release', 'utf8').includes('debian')
  if (isDebian && process.getuid?.() === 0) {
    console.log('Installing Chromium …')
    const apt = (...words) =>
      spawnSync('apt-get', words, {
        stdio: ['ignore', 'ignore', 'inherit'],
        env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      })
    apt('update')
    apt('install', '-y', '--no-install-recommends', 'chromium')
  }
  if (findChromium()) return true
  console.error(
    'Chromium is missing: install it with your system’s package manager, or name its program in the setting CHROMIUM.',
  )
  return false
}
