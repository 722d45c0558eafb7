/** The parts of which all screens are made. */
export * from './bars.ts'
export * from './buttons.ts'
export * from './effects.ts'
export * from './grounds.ts'
export * from './motion.ts'
export * from './panels.ts'
export * from './shade.ts'
