/** Constants that nothing reads yet. They move to `MyConstans` with the first feature that does. */

export const unusedOfMyConstans = {
  /** Hearts that a mistake costs. */
  Num_errorMinusLose: 1,
  Bool_openLoveSystem: true,
  loadSceneKind: { start: 1, 1: 'start' },
} as const

/** For a game of marking homework against the clock. */
export const CorrectConstans = {
  Num_correctInitCount: 2,
  Num_topicCount: 10,
  Num_starInitAward: 1,
  Num_speedUpAward: 100,
  Time_correctInterval: 120,
  Time_answerSecond: 10,
  topicind: { choice: 1, fill: 2, math: 3 },
} as const
