/** Requests over HTTP: fields as query or form, or a JSON body; every request ends in time. */
export type Fields = Record<string, unknown>

export interface Request {
  method?: 'GET' | 'POST'
  /** In the address of a GET, as a form in a POST. */
  fields?: Fields
  /** Sent as the body of a POST, in place of fields. */
  json?: unknown
  /** Seconds after which the request counts as failed. */
  limit?: number
}

export interface Reply {
  ok: boolean
  status: number
  text: string
}

/** `a=1&b=2`, encoded so that no value can add fields of its own; objects as JSON. What cannot be written is left out. */
export function formText(fields: Fields) {
  const pair = ([name, value]: [string, unknown]) => {
    try {
      const text = typeof value === 'object' ? JSON.stringify(value) : String(value)
      return [`${encodeURIComponent(name)}=${encodeURIComponent(text)}`]
    } catch {
      return []
    }
  }
  return Object.entries(fields).flatMap(pair).join('&')
}

/** Throws when no answer came; an answer that refuses is given back with `ok` false. */
export async function send(address: string, { method = 'GET', fields = {}, json, limit = 10 }: Request = {}): Promise<Reply> {
  const stop = new AbortController()
  const timer = setTimeout(() => stop.abort(new Error(`No answer within ${limit} s from ${address}`)), limit * 1000)
  const form = formText(fields)
  const post = (type: string, body: string) => ({ method, body, headers: { 'Content-Type': type } })
  try {
    let answer: Response
    if (json !== undefined)
      answer = await fetch(address, { ...post('application/json', JSON.stringify(json)), signal: stop.signal })
    else if (method === 'POST')
      answer = await fetch(address, { ...post('application/x-www-form-urlencoded', form), signal: stop.signal })
    else answer = await fetch(form ? `${address}?${form}` : address, { signal: stop.signal })
    return { ok: answer.ok, status: answer.status, text: await answer.text() }
  } finally {
    clearTimeout(timer)
  }
}
