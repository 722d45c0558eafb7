/** Sends messages to ZhangYu's app: on iPhones as objects, elsewhere as JSON text. */
import { hostObject } from '../core/globals.ts'

export interface Message {
  method: string
  params?: object
  /** The global function that gets the answer. */
  callback: string
}
export type Send = (message: Message) => void

interface Port<Word> {
  postMessage(word: Word): void
}

export function zhangYu(): Send | undefined {
  const iPhone = hostObject<{ messageHandlers?: { sdkToNative_iOS?: Port<Message> } }>('webkit')?.messageHandlers?.sdkToNative_iOS
  if (iPhone) return message => iPhone.postMessage(message)
  const port = hostObject<Port<string>>('sdkToNative')
  return port && (message => port.postMessage(JSON.stringify(message)))
}
