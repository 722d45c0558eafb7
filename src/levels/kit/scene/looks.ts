/** What is pictured by a node, or by a part of a scene. */
import type { Box, Look, Vec } from '../../../engine/index.ts'

interface Pictured {
  look?: Look | null
}

/** The name of the picture; '' for words, shapes and what draws nothing. */
export const pictureName = ({ look }: Pictured) => (look?.kind === 'picture' ? look.art : '')

export const isPerson = (node: Pictured) => pictureName(node).startsWith('person/')
export const isBackdrop = (node: Pictured) => pictureName(node).startsWith('place/')

/** Where a mark on a person leaves the face free: on the body, or below who merely peeks over an edge or out of the water. */
export const belowFace = (person: Pictured & { ownBox: Box }): Vec => {
  const { x, y, width, height } = person.ownBox
  return { x: x + width / 2, y: y + height * (/\/(peek|swim)\//.test(pictureName(person)) ? -0.25 : 0.2) }
}
