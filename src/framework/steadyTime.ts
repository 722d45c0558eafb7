/** Milliseconds of a monotonic clock, for intervals and limits: the time of day may be set back by an hour. */
export const steadyTime = () => performance.now()
