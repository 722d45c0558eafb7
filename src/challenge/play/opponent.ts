/** A simulated opponent: answers at a steady pace; luckier the longer it takes and the further it lies behind. */

export type Difficulty = 0 | 1 | 2

/** By difficulty and phase: the chance that an answer is right, and the number of answers until the next phase. */
const AiAnswerTable = [
  [{ chance: 0.1, answers: 4 }, { chance: 0.2, answers: 6 }, { chance: 0.4, answers: 8 }, { chance: 0.6 }],
  [{ chance: 0.2, answers: 6 }, { chance: 0.3, answers: 5 }, { chance: 0.5, answers: 5 }, { chance: 0.7 }],
  [{ chance: 0.3, answers: 6 }, { chance: 0.4, answers: 6 }, { chance: 0.6, answers: 8 }, { chance: 0.1 }],
]

/** Seconds at a level until the next chance in `AiAnswerTable` applies; seconds over which each phase spreads its answers. */
const BANDS = [20, 50, 80]
const PHASES = [20, 20, 30]
/** For each difficulty: what each level that the player is ahead adds to the chance. */
const CATCH_UP = [0.1, 0.15, 0.2]

export function getAnswerProbability(difficulty: Difficulty, seconds: number) {
  const band = BANDS.findIndex(end => seconds < end)
  return AiAnswerTable[difficulty]![band < 0 ? BANDS.length : band]!.chance
}

interface Moment {
  /** Seconds that the opponent has been at his level. */
  seconds: number
  /** How many levels the player is ahead. */
  lead: number
  /** 0 to 1; little is good. */
  luck: number
}

/** Whether the opponent's answer is right. */
export function answerQuestion(difficulty: Difficulty, { seconds, lead, luck }: Moment) {
  if (lead >= 2) return true
  if (difficulty === 0 && lead <= -2) return false
  return luck <= getAnswerProbability(difficulty, seconds) + CATCH_UP[difficulty]! * lead
}

/** What the race provides for an opponent: timers, random numbers, its distance to the player, and callbacks for its answers. */
export interface OpponentWorld {
  every(seconds: number, call: () => void): () => void
  /** Whole seconds since 1970. */
  time(): number
  luck(): number
  lead(): number
  /** A right answer; the opponent then waits for `start`. `struggled`: it came early, but after a wrong answer. */
  right(struggled: boolean): void
  wrong(): void
}

export class Opponent {
  private since = 0
  private stopTimer = () => {}

  constructor(
    private difficulty: Difficulty,
    private world: OpponentWorld,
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
    const { answers } = AiAnswerTable[difficulty]![phase]!
    const pace = answers ? PHASES[phase]! / answers : 3 + Math.round(2 * world.luck())
    let done = 0
    this.stopTimer()
    this.stopTimer = world.every(pace, () => {
      const seconds = world.time() - this.since
      if (answerQuestion(difficulty, { seconds, lead: world.lead(), luck: world.luck() })) {
        this.stopTimer()
        world.right(done > 0 && phase < 2)
        return
      }
      world.wrong()
      if (++done === answers) this.startAiTimer(phase + 1)
    })
  }
}
