/** An error in one place is told here and leaves the rest running. */
export const faults = {
  tell: (error: unknown, where: string) => console.error(`[${where}]`, error),
}
