/**
 * Describes to TypeScript what words.js exports about gaps in older browsers.
 */
export interface Words {
  things: string[]
  parts: [owner: string, part: string][]
}
export function missingWords(): Words
export function hardFormsIn(code: string): string[]
