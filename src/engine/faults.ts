/** Error reporting: an error in one place is reported here, and the rest goes on running. */
export const faults = {
  report: (error: unknown, where: string) => console.error(`[${where}]`, error),
}
