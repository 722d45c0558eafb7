/** Kinds and states of tasks, achievements and sign-in days. */
export const TaskConstans = {
  dailyKind: { courseDone: 1, levelDone: 2, answerDone: 3, videoDone: 4, seeHint: 5 },
  achievementKind: {
    unlockYuWen: 1,
    unlockYingYu: 2,
    unlockWuLi: 3,
    unlockNaoJinJiZhuanWan: 4,
    unlockMeiShu: 5,
    unlockShuFa: 6,
    getStudnet: 7,
    chapterDone: 8,
  },
  /** Counting, ready to claim, claimed. */
  taskState: { doing: 1, waitGet: 2, done: 3 },
  signInState: { doing: 0, done: 1 },
} as const
