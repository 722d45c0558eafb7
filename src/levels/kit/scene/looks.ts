/** What is pictured by a node, or by a part of a scene. */
import type { Look } from '../../../engine/index.ts'

interface Pictured {
  look?: Look | null
}

/** The name of the picture; '' for words, shapes and what draws nothing. */
export const pictureName = ({ look }: Pictured) => (look?.kind === 'picture' ? look.art : '')

export const isPerson = (node: Pictured) => pictureName(node).startsWith('person/')
export const isBackdrop = (node: Pictured) => pictureName(node).startsWith('place/')
