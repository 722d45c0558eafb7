/** JS-to-native bridge to KKD's app, which reads the calls from the URLs of iframes. */
import { fw } from '../../framework/index.ts'

export type Call = (method: string, fields?: Record<string, unknown>) => void

/** Milliseconds after which the app has read the URL. */
const READ_TIME = 100

export const callApp: Call = (method, fields) => {
  const query = fields ? `?${fw.Util.objToPath(fields)}` : ''
  const frame = document.createElement('iframe')
  Object.assign(frame.style, { width: '1px', height: '1px', display: 'none' })
  frame.src = `cheetahbridge://${method}${query}`
  console.info('[KKD]', frame.src)
  document.body.append(frame)
  setTimeout(() => frame.remove(), READ_TIME)
}
