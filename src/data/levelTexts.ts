/** Hint, answer and caption of each level. They are written in the level files, and copied here when a level is loaded. */
export interface LevelText {
  hint?: string
  answer?: string
  /** Shown once the level is solved. */
  caption?: string
}

export const levelTexts: Record<number, LevelText> = {}
