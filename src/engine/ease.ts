/** Easing: how actions speed up and slow down, from the fraction of the time that has passed to the fraction of the distance. */
export type Ease = (t: number) => number

const overshoot = 1.70158

export const linear: Ease = t => t
export const easeIn =
  (rate: number): Ease =>
  t =>
    t ** rate
export const easeOut =
  (rate: number): Ease =>
  t =>
    t ** (1 / rate)
export const smooth: Ease = t => t * t * (3 - 2 * t)
export const sineOut: Ease = t => Math.sin((t * Math.PI) / 2)
export const sineInOut: Ease = t => (1 - Math.cos(Math.PI * t)) / 2
export const expoOut: Ease = t => (t >= 1 ? 1 : 1 - 2 ** (-10 * t))
export const backIn: Ease = t => t * t * ((overshoot + 1) * t - overshoot)
export const backOut: Ease = t => 1 - backIn(1 - t)
export const backInOut: Ease = t => {
  const s = overshoot * 1.525
  const u = 2 * t
  return u < 1 ? (u * u * ((s + 1) * u - s)) / 2 : ((u - 2) * (u - 2) * ((s + 1) * (u - 2) + s) + 2) / 2
}
export const bounceOut: Ease = t => {
  if (t < 1 / 2.75) return 7.5625 * t * t
  if (t < 2 / 2.75) return 7.5625 * (t - 1.5 / 2.75) ** 2 + 0.75
  if (t < 2.5 / 2.75) return 7.5625 * (t - 2.25 / 2.75) ** 2 + 0.9375
  return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375
}
