import { playLevels } from '../testing.ts'

playLevels(import.meta.url)
