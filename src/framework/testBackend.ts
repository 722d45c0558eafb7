/** A small server for tests: answers each path as it is told, also late, wrongly or never. */
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'

export interface TestRequest {
  path: string
  method: string
  fields: Record<string, string>
}
/** What the server answers: a body, or a status without one; undefined means that it never answers. */
type Answer = object | string | number | undefined

export async function testBackend(answer: (request: TestRequest) => Answer | Promise<Answer>) {
  const requests: TestRequest[] = []
  const server = createServer(async (request, response) => {
    let body = ''
    for await (const piece of request) body += piece
    const [path = '', query = ''] = (request.url ?? '').split('?')
    const received = { path, method: request.method ?? '', fields: Object.fromEntries(new URLSearchParams(body || query)) }
    requests.push(received)
    const reply = await answer(received)
    if (reply === undefined) return
    if (typeof reply === 'number') response.writeHead(reply).end()
    else response.end(typeof reply === 'string' ? reply : JSON.stringify(reply))
  })
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done))
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    requests,
    close: () => {
      server.closeAllConnections()
      server.close()
    },
  }
}
