/** Reads what storage, backend and hosts give. */
export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Undefined where the text is no JSON. */
export function parseJson(text: string | null): unknown {
  try {
    return JSON.parse(String(text))
  } catch {
    return undefined
  }
}

/** Undefined where it is no text, or its JSON is no object. */
export function parseObject(text: unknown) {
  const value = parseJson(String(text))
  return isObject(value) ? value : undefined
}

/** Backend and hosts say yes by `true`, by 1, or by either as text. */
export const isYes = (answer: unknown) => ['1', 'true'].includes(String(answer))
