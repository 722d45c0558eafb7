/** Requests to the game's backend, by path. Without a backend address nothing is sent, and every request fails at once. */
import { type Fields, type RequestOptions, send } from '../engine/http.ts'

export interface NetMgrConfig {
  backend: string
}

/** An answer of the backend, parsed where it is JSON. */
// biome-ignore lint/suspicious/noExplicitAny: what the backend sent; every caller checks what it takes from it
export type BackendAnswer = any

export class fw_ruvo_NetMgr {
  constructor(private config: NetMgrConfig) {}

  get hasBackend() {
    return this.config.backend !== ''
  }

  /** The full address, for hosts that send requests by themselves. */
  address(path: string) {
    return `${this.config.backend.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}`
  }

  /** If no answer comes, the callback gets undefined. */
  httpPost(path: string, fields: Fields, callback?: (answer?: BackendAnswer) => void) {
    this.request(path, { method: 'POST', fields }).then(
      answer => callback?.(answer),
      error => {
        console.warn(`[NetMgr] ${path}:`, error)
        callback?.()
      },
    )
  }

  async request(path: string, request: RequestOptions): Promise<BackendAnswer> {
    if (!this.hasBackend) throw new Error('This build has no backend')
    const { ok, status, text } = await send(this.address(path), request)
    if (!ok) throw new Error(`The backend answered with ${status}`)
    return JSON.parse(text)
  }
}
