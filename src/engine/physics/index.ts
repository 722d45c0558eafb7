export { Body, type BodyOptions, type Solid } from './body.ts'
export { convexParts } from './convex.ts'
export { type Hit, PhysicsWorld, physics } from './world.ts'
