/** Where many clips meet, the sum is louder than a loudspeaker can be: it would cut it off, and crackle. */

/** Up to here, of 1, nothing changes; what is louder bends, and stays below 1. */
const KNEE = 0.8
/** Sums are no louder than this. */
const MOST = 8
const POINTS = 4096

function bent(value: number) {
  const over = Math.max(0, Math.abs(value) - KNEE)
  return Math.sign(value) * (Math.abs(value) - over + (1 - KNEE) * Math.tanh(over / (1 - KNEE)))
}

/** What is to be heard goes there. */
export function limited(context: AudioContext): AudioNode {
  try {
    const [entry, limiter] = [context.createGain(), context.createWaveShaper()]
    // Its curve reaches from -1 to 1.
    entry.gain.value = 1 / MOST
    limiter.curve = Float32Array.from({ length: 2 * POINTS + 1 }, (_, i) => bent((i / POINTS - 1) * MOST))
    entry.connect(limiter)
    limiter.connect(context.destination)
    return entry
  } catch {
    // Some hosts have nothing that bends, or it fails.
    return context.destination
  }
}
