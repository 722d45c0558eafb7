import { type fw_ruvo_Framework, fw as whole } from './fw.ts'

/** Hides `fw.isANDROID` and the like: other folders ask `fw.can(…)` what the host can do. */
export const fw: fw_ruvo_Framework = whole

export * from './AudioManager.ts'
export type { Ability } from './abilities.ts'
export * from './attempt.ts'
export { bmsCtl } from './bmsCtl.ts'
export * from './common.ts'
export * from './cst.ts'
export * from './events.ts'
export * from './hostServices.ts'
export * from './MyTimeTool.ts'
export * from './parse.ts'
export * from './platforms.ts'
export * from './statsConfig.ts'
export * from './statsCtl.ts'
export * from './steadyTime.ts'
export * from './TConfig.ts'
