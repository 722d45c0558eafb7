/** All hosts. Each has a folder of its own, whose code is loaded only on that host. */
import type { Host, Hosts } from '../framework/hosts.ts'
import { fallback } from './core/fallback.ts'
import development from './fake/index.ts'
import './ios/kiru_tamo_IosGlobals.ts'

const folders = import.meta.glob<{ default: Host }>(['./*/index.ts', '!./fake/index.ts'])

export const hosts = {
  development,
  fallback,
  load: Object.fromEntries(Object.entries(folders).map(([file, load]) => [file.split('/')[1], load])),
} satisfies Hosts
