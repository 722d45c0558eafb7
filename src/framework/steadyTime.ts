/** Milliseconds of a clock that only runs forward, for intervals and limits: the time of day may be set back by an hour. */
export const steadyTime = () => performance.now()
