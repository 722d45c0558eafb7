/** What is pictured by a node, or by a part of a scene. */
import type { Look, Vec } from '../../../engine/index.ts'

interface Pictured {
  look?: Look | null
}

/** The name of the picture; '' for words, shapes and what draws nothing. */
export const pictureName = ({ look }: Pictured) => (look?.kind === 'picture' ? look.art : '')

export const isPerson = (node: Pictured) => pictureName(node).startsWith('person/')
export const isBackdrop = (node: Pictured) => pictureName(node).startsWith('place/')

/** Where a mark on a person leaves the face free: on the body, or below who merely peeks over an edge. */
export const belowFace = (person: Pictured & { height: number }): Vec => ({
  x: 0,
  y: person.height * (pictureName(person).includes('/peek/') ? -0.75 : -0.3),
})
