/** A simulated opponent: answers at a steady pace; luckier the longer it takes and the further it lies behind. */

export type Difficulty = 0 | 1 | 2

/** For each difficulty: the chances that an answer is right (see `BANDS`), and the number of answers in each phase. */
const AiAnswerTable = [
  [[0.1, 4], [0.2, 6], [0.4, 8], [0.6]],
  [[0.2, 6], [0.3, 5], [0.5, 5], [0.7]],
  [[0.3, 6], [0.4, 6], [0.6, 8], [0.1]],
] as const

/** Seconds at a level until the next chance in `AiAnswerTable` applies; seconds over which each phase spreads its answers. */
const BANDS = [20, 50, 80]
const PHASES = [20, 20, 30]
/** For each difficulty: what each level that the player is ahead adds to the chance. */
const CATCH_UP = [0.1, 0.15, 0.2]

export function getAnswerProbability(difficulty: Difficulty, seconds: number) {
  const band = BANDS.findIndex(end => seconds < end)
  return AiAnswerTable[difficulty][band < 0 ? 3 : band]![0]
}

/** `lead`: how many levels the player is ahead. `luck`: 0 to 1. */
export function answerQuestion(difficulty: Difficulty, seconds: number, lead: number, luck: number) {
  if (lead >= 2) return true
  if (difficulty === 0 && lead <= -2) return false
  return luck <= getAnswerProbability(difficulty, seconds) + CATCH_UP[difficulty]! * lead
}

/** What the race provides for an opponent: timers, random numbers, its distance to the player, and callbacks for its answers. */
export interface RivalWorld {
  every(seconds: number, call: () => void): () => void
  /** Whole seconds since 1970. */
  time(): number
  luck(): number
  lead(): number
  /** A right answer; the opponent then waits for `start`. `struggled`: it came early, but after a wrong answer. */
  right(struggled: boolean): void
  wrong(): void
}

export class Rival {
  private since = 0
  private stopTimer = () => {}

  constructor(
    private difficulty: Difficulty,
    private world: RivalWorld,
  ) {}

  /** Starts on a level. */
  start() {
    this.since = this.world.time()
    this.startAiTimer(0)
  }

  stop() {
    this.stopTimer()
  }

  private startAiTimer(phase: number) {
    const { world, difficulty } = this
    const attempts = AiAnswerTable[difficulty][phase]![1] ?? Infinity
    const pace = attempts === Infinity ? 3 + Math.round(2 * world.luck()) : PHASES[phase]! / attempts
    let done = 0
    this.stopTimer()
    this.stopTimer = world.every(pace, () => {
      if (answerQuestion(difficulty, world.time() - this.since, world.lead(), world.luck())) {
        this.stopTimer()
        world.right(done > 0 && phase < 2)
        return
      }
      world.wrong()
      if (++done === attempts) this.startAiTimer(phase + 1)
    })
  }
}
