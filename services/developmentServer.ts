import type { IncomingMessage } from 'node:http'
import { connect } from 'node:net'
import type { Duplex } from 'node:stream'

/** URL of the development server that serves the app. Set by `npm start`. */
export const developmentServer = process.env.DEVELOPMENT_SERVER

/** Forwards a WebSocket to the development server, which uses it to send code changes to open pages. */
export function forwardSocket({ url, rawHeaders }: IncomingMessage, socket: Duplex) {
  if (!developmentServer) return socket.destroy()
  const { hostname, port } = new URL(developmentServer)
  const upstream = connect(Number(port), hostname)
  const headers = rawHeaders.map((text, index) => text + (index % 2 ? '\r\n' : ': ')).join('')
  upstream.write(`GET ${url} HTTP/1.1\r\n${headers}\r\n`)
  upstream.pipe(socket).pipe(upstream)
  upstream.on('error', () => socket.destroy())
  socket.on('error', () => upstream.destroy())
}
