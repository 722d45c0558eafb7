/** Installs what is missing, serves the game and prints its address. */
import { installPackages } from './setup.js'
import { runVite } from './vite.js'

installPackages()
const { status, other } = await runVite(['--host', ...process.argv.slice(2)])
if (other) console.log(`The game already runs: ${other.address}`)
process.exit(other ? 0 : (status ?? 0))
