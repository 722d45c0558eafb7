/** A small picture of a level as it stands at the beginning. */
import { build, type Look, Node, type Stage } from '../../engine/index.ts'
import type { LevelFile } from '../../levels/kit/file.ts'
import { CARD } from '../../levels/levelCard.ts'

/** The y around which most things in a level stand. */
const MIDDLE = -150

interface Size {
  width: number
  height: number
}

/** Null while the level is not loaded, or if it cannot be drawn. */
export function thumbnail(stage: Stage, file: LevelFile | undefined, { width, height }: Size): Look | null {
  if (!file) return null
  const frame = new Node()
  frame.mask = { shapes: [{ box: [-width / 2, -height / 2, width, height], round: 16 }] }
  const scene = frame.add(new Node())
  scene.scale = Math.max(width / CARD.width, height / CARD.height)
  const half = height / scene.scale / 2
  scene.y = -Math.min(Math.max(MIDDLE, CARD.y + half), CARD.y + CARD.height - half) * scene.scale
  try {
    build(file.scene, scene)
    // Hides the tutorial's hand, which would give away what to do.
    for (const node of scene.children) if (node.look?.kind === 'picture' && node.look.art === 'guide-hand') node.active = false
    return stage.snapshotOf(frame, width, height)
  } catch (error) {
    console.warn(`[thumbnail] ${file.number}:`, error)
    return null
  } finally {
    frame.remove()
  }
}
