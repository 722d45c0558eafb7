/** Limiter: many clips at once add up to more than a loudspeaker can play, which would cut the peaks off, and crackle. */

/** Up to this level nothing changes; louder sound is compressed, and stays below 1. */
const KNEE = 0.8
/** Sums of clips above this level sound no louder than this one. */
const MAX_LEVEL = 8
const POINTS = 4096

function bent(value: number) {
  const over = Math.max(0, Math.abs(value) - KNEE)
  return Math.sign(value) * (Math.abs(value) - over + (1 - KNEE) * Math.tanh(over / (1 - KNEE)))
}

/** The node to which all sounds are to be connected. */
export function limited(context: AudioContext): AudioNode {
  try {
    const entry = context.createGain()
    const limiter = context.createWaveShaper()
    // The limiter's curve covers only levels from -1 to 1: so the sum is scaled down to these.
    entry.gain.value = 1 / MAX_LEVEL
    limiter.curve = Float32Array.from({ length: 2 * POINTS + 1 }, (_, i) => bent((i / POINTS - 1) * MAX_LEVEL))
    entry.connect(limiter)
    limiter.connect(context.destination)
    return entry
  } catch {
    // Some hosts have no wave shaper, or it fails.
    return context.destination
  }
}
