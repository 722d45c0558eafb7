/** Awards as the tables write them: kinds and counts side by side. */
export const awardKind = { keys: 1, hearts: 2, medals: 3 } as const
export type Awards = { [K in keyof typeof awardKind]?: number }

const pairs = (awards: Awards) => Object.entries(awards).map(([kind, n]) => [awardKind[kind as keyof Awards], n] as const)

export const awardLists = (awards: Awards) => ({
  awardTypes: pairs(awards).map(([kind]) => kind as number),
  awardCounts: pairs(awards).map(([, n]) => n),
})

/** "[1,2],[3,5]" is 2 keys and 5 medals. */
export const awardText = (awards: Awards) =>
  pairs(awards)
    .map(pair => `[${pair}]`)
    .join()

export function parseAwardText(text: string) {
  const found = [...text.matchAll(/\[(\d+),(\d+)\]/g)]
  return { awardTypes: found.map(pair => Number(pair[1])), awardCounts: found.map(pair => Number(pair[2])) }
}
