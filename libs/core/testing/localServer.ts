/// <reference types="node" />
import { createServer, type IncomingHttpHeaders } from 'node:http'
import type { AddressInfo } from 'node:net'
import { replies } from './replies'

export type Request = {
  method: string
  /** path and query */
  url: string
  headers: IncomingHttpHeaders
  /** parsed JSON; undefined for other content */
  body: unknown
  bytes: Buffer
}

/** JSON, a status code, nothing (204) or a complete `Response`. `Response.error()` closes the connection. */
type Reply = object | number | undefined

/** Starts an HTTP server for all tests of a file. The app sends real requests to it. */
export function localServer(getReply: (request: Request) => Reply | Promise<Reply>) {
  const recorded: Request[] = []

  const server = createServer(async (incoming, outgoing) => {
    const bytes = Buffer.concat(await incoming.toArray())
    const { method = '', url = '', headers } = incoming
    const request = { method, url, headers, body: parse(bytes), bytes }
    recorded.push(request)
    const reply = await replies
      .trackDelayed(Promise.resolve(request).then(getReply))
      .then(asResponse)
      .catch((error) => {
        console.error(error)
        return Response.error()
      })
    if (reply.type === 'error') return outgoing.destroy()
    outgoing.writeHead(reply.status, Object.fromEntries(reply.headers)).end(Buffer.from(await reply.arrayBuffer()))
  })

  // the server shares the app's process: while that compiles a screen, idle connections would time out
  server.keepAliveTimeout = 0

  beforeAll(() => new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve)))
  beforeEach(() => void recorded.splice(0))
  afterAll(() => {
    server.closeAllConnections()
    return new Promise((resolve) => server.close(resolve))
  })

  return {
    /** requests of the current test */
    requests: recorded,
    get origin() {
      return `http://127.0.0.1:${(server.address() as AddressInfo).port}`
    },
  }
}

function parse(bytes: Buffer) {
  try {
    return JSON.parse(String(bytes))
  } catch {
    return undefined
  }
}

function asResponse(reply: Reply) {
  if (reply instanceof Response) return reply
  if (typeof reply === 'object') return Response.json(reply)
  return new Response(null, { status: reply ?? 204 })
}
