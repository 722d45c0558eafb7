/** Runs one variant of the benchmark. Each has its own page, as code optimised for one would slow down the other. */
import type { SCENES } from './scene.ts'

const query = new URLSearchParams(location.search)
const scene = query.get('scene') as keyof typeof SCENES
const variant = query.get('variant')
window.bench =
  variant === 'plain'
    ? await (await import('./plain.ts')).plain(scene)
    : await (await import('./ours.ts')).ours(scene, variant === 'moving')
