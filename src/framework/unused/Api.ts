/** Sends requests of the analytics client: inside WeChat through the host's own function, elsewhere over plain HTTP. */
import { type Fields, send } from '../../engine/http.ts'
import { apiUrl, type OrlixCallback } from './orlixRequests.ts'

interface HostRequest {
  url: string
  method: string
  data: Fields
  header?: Record<string, string>
  success(answer: { data: unknown }): void
}

const WEIXIN = 1
/** For platforms with a higher id the client was never adapted: a request logs a warning, and is sent all the same. */
const LAST_KNOWN = 3

export class Api {
  readonly apiUrl = apiUrl

  constructor(
    private address: string,
    private pid: number,
  ) {}

  callApi(path: string, method: string, data: Fields, header?: Record<string, string>, callback?: OrlixCallback) {
    const { wx } = globalThis as { wx?: { request?(request: HostRequest): void } }
    const url = this.address + path
    if (this.pid === WEIXIN && wx?.request) {
      try {
        wx.request({ url, method, data, header, success: answer => callback?.(answer.data) })
        return
      } catch (error) {
        console.warn('orlix sdk', '兼容平台请求：', error)
      }
    }
    if (this.pid > LAST_KNOWN) console.warn('orlix sdk', '未适配请求，使用原生请求')
    send(url, { method: 'POST', fields: data })
      .then(reply => reply.ok && callback?.(JSON.parse(reply.text)))
      .catch(error => console.error('orlix sdk', error))
  }
}
