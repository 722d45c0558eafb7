/** Sums by a fixed rule: from one-digit numbers to three-digit results, then the multiplication table. */
import { choice } from './authored.ts'

type Sum = readonly [a: number, sign: '+' | '-' | '×', b: number]

/** Levels of difficulty, easiest first, with as many sums each. `a`, `b`: the lowest value, and how many values there are. */
const additions = [
  { a: [1, 9], b: [1, 9] },
  { a: [10, 40], b: [2, 9] },
  { a: [20, 40], b: [11, 29] },
  { a: [50, 50], b: [40, 47] },
] as const
const subtractions = [
  { a: [2, 9], b: [1, 8] },
  { a: [11, 9], b: [1, 9] },
  { a: [40, 59], b: [11, 28] },
  { a: [107, 64], b: [74, 18] },
] as const

/** Goes through the numbers in strides, so that their order looks random. */
function series(steps: typeof additions | typeof subtractions, sign: '+' | '-', count: number) {
  const found = new Map<string, Sum>()
  for (const [level, { a, b }] of steps.entries()) {
    const goal = Math.floor(((level + 1) * count) / steps.length)
    for (let i = 0; found.size < goal; i++) {
      const sum = [a[0] + ((i * 7) % a[1]), sign, b[0] + ((i * 5 + Math.floor(i / a[1])) % b[1])] as const
      if (sign === '+' || sum[0] > sum[2]) found.set(sum.join(''), sum)
    }
  }
  return [...found.values()]
}
const table = Array.from({ length: 81 }, (_, i): Sum => [Math.floor(i / 9) + 1, '×', (i % 9) + 1])

/** Wrong answers close to the result; for a product, other products of the same row. */
function others([a, sign, b]: Sum, result: number) {
  if (sign !== '×') return [result + 1, result - 2, result + 10]
  const near = [b + 1, b - 1, b + 2, b + 3].filter(factor => factor > 0)
  return near.slice(0, 3).map(factor => a * factor)
}

const results = {
  '+': (a: number, b: number) => a + b,
  '-': (a: number, b: number) => a - b,
  '×': (a: number, b: number) => a * b,
}

export const sums = [...series(additions, '+', 80), ...series(subtractions, '-', 61), ...table].map(sum => {
  const [a, sign, b] = sum
  const result = results[sign](a, b)
  const title = `${a}${sign}${b}=`
  return choice({
    courseId: 2,
    title: `${title}?`,
    answer: String(result),
    otherAnswer: others(sum, result).map(String),
    endAnswer: `${title}【${result}】`,
  })
})
