export { Body, type BodyRules, type Solid } from './body.ts'
export { convexParts } from './convex.ts'
export { type Hit, PhysicsWorld, physics } from './world.ts'
