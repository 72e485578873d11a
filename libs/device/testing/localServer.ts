import { createServer } from 'node:net'
import type { LocalReply, LocalRequest, LocalRoute, LocalServer } from '../src/localServer'
import { fileFromBytes, serveConnection } from '../src/serveConnection'
import { phone } from './phone'
import { uuid } from './random'

export { forwardTo } from '../src/forwardTo'
export type { LocalReply, LocalRequest, LocalRoute, LocalServer }

/** Starts a real server on this machine. */
export async function startLocalServer(folder: string, routes: Record<string, LocalRoute>, _page: string): Promise<LocalServer | null> {
  if (!phone.supportsLocalServer) return null
  const userAgent = uuid()
  const findFile = (path: string) => {
    const bytes = phone.disk.get(folder + path)
    return bytes ? fileFromBytes(bytes) : null
  }
  let port = 0
  const server = createServer((socket) =>
    serveConnection(socket, { findFile, routes, userAgent, port: () => port, keepsConnections: false }),
  )
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  const address = server.address()
  port = typeof address === 'object' && address ? address.port : 0
  return { origin: `http://127.0.0.1:${port}`, userAgent, stop: () => void server.close() }
}
