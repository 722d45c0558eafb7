/** Refuses a build for a platform that does not exist: a name that was mistyped would make a game for nobody. */
import { loadEnv } from 'vite'
import { isPlatform, platformNames } from '../src/framework/platforms.ts'

export function checkPlatform(mode: string) {
  const name = loadEnv(mode, process.cwd()).VITE_PLATFORM || 'dev'
  if (name !== 'dev' && !isPlatform(name))
    throw new Error(`There is no platform ${name}. Those of src/framework/platforms.ts are: ${platformNames.join(', ')}`)
}
