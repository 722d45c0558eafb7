/** Runs Vite, which refuses to run twice for the same job. What it advises then does not fit our commands: they say it themselves. */
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { join } from 'node:path'
import { root } from './setup.js'

/**
 * @typedef {{ address?: string, id: string }} Other A process that already does this job; `address`: where it serves, if it does.
 * @param {string[]} args
 * @returns {Promise<{ status: number | null, signal: string | null, other?: Other }>}
 */
export async function runVite(args, env = process.env) {
  const vite = spawn(process.execPath, [join(root, 'node_modules/vite/bin/vite.js'), ...args], {
    cwd: root,
    stdio: ['inherit', 'inherit', 'pipe'],
    env,
  })
  // Otherwise Vite would go on running when this process is ended, and stand in the way of the next.
  const end = () => vite.kill()
  process.once('SIGTERM', end)
  /** @type {Other | undefined} */
  let other
  vite.stderr.on('data', text => {
    const [, address, id] = /another Vite \w+ process for this project(?: at (\S+))? \(PID (\d+)\)/.exec(text) ?? []
    if (id) other = { address, id }
    if (!other) process.stderr.write(text)
  })
  const [status, signal] = await once(vite, 'close')
  process.off('SIGTERM', end)
  return { status, signal, other }
}
