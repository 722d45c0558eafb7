/** The source texts of the game's modules, without tests. */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

const source = join(import.meta.dirname, '../../src')

/** `isWanted` gets a file's path in src/, with "/" on every system. */
export const sourceTexts = (isWanted: (file: string) => boolean): string[] =>
  readdirSync(source, { recursive: true, encoding: 'utf8' })
    .map(file => file.replaceAll('\\', '/'))
    .filter(file => /\.(ts|json)$/.test(file) && !file.endsWith('.test.ts') && isWanted(file))
    .map(file => readFileSync(join(source, file), 'utf8'))
