/** Requests over HTTP: fields as query or form, or a JSON body; every request ends in time. */
import { environment } from './environment.ts'

export type Fields = Record<string, unknown>

export interface RequestOptions {
  method?: 'GET' | 'POST'
  /** Sent in the address of a GET, or as the form of a POST. */
  fields?: Fields
  /** Sent as the body of a POST, in place of fields. */
  json?: unknown
  /** Seconds after which the request counts as failed. */
  timeout?: number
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
export async function send(
  address: string,
  { method = 'GET', fields = {}, json, timeout = 10 }: RequestOptions = {},
): Promise<Reply> {
  const form = formText(fields)
  const post = (type: string, body: string) => environment.request(address, { method, type, body }, timeout)
  if (json !== undefined) return post('application/json', JSON.stringify(json))
  if (method === 'POST') return post('application/x-www-form-urlencoded', form)
  return environment.request(form ? `${address}?${form}` : address, { method }, timeout)
}
