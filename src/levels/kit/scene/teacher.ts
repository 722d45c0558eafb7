/** On one platform the teachers wear another dress, in every look that a level gives them. */
import type { Clothes, PersonLook } from '../../../art/people/names.ts'
import { type PersonOptions, person } from '../../../art/scene.ts'
import type { Holding, Spec } from '../../../engine/index.ts'
import { fw } from '../../../framework/fw.ts'

const otherDress = {
  lin: 'cardiganRose',
  wang: 'suitBlack',
  headmaster: 'suit',
  coach: 'trackRed',
} as const satisfies { readonly [who: string]: Clothes }

/** Like `person`, for the school's teachers. */
export function teacher<const K = unknown>(
  who: keyof typeof otherDress,
  look: PersonLook,
  x: number,
  y: number,
  size: number,
  options?: PersonOptions & Holding<K>,
): Spec<K> {
  // Both dresses are named here, so that a release has the pictures for every platform.
  const usual = person(who, look, x, y, size, options)
  const other = person(who, { ...look, clothes: otherDress[who] }, x, y, size, options)
  return fw.can('dressTeachers') ? other : usual
}
