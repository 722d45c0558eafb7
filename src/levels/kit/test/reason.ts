/** What an error says, and the line of the level in which it began; if no level called, the line of the kit. */
export function reason(error: unknown) {
  if (!(error instanceof Error)) return String(error)
  const lines = error.stack?.match(/src\/levels\/(?!kit\/test|index)[\w/.-]+:\d+/g) ?? []
  const source = lines.find(line => /\/-?\d+\.ts/.test(line)) ?? lines[0]
  return source ? `${error.message} (${source})` : error.message
}
