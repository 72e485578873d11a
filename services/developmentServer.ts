import type { IncomingMessage } from 'node:http'
import { connect } from 'node:net'
import type { Duplex } from 'node:stream'

/** Where the app comes from while people work on it, told by `npm start`. */
export const developmentServer = process.env.DEVELOPMENT_SERVER

/** Through its sockets an open page hears of each change in the code. */
export function passOnSocket({ url, rawHeaders }: IncomingMessage, socket: Duplex) {
  if (!developmentServer) return socket.destroy()
  const { hostname, port } = new URL(developmentServer)
  const there = connect(Number(port), hostname)
  const headers = rawHeaders.map((text, index) => text + (index % 2 ? '\r\n' : ': ')).join('')
  there.write(`GET ${url} HTTP/1.1\r\n${headers}\r\n`)
  there.pipe(socket).pipe(there)
  there.on('error', () => socket.destroy())
  socket.on('error', () => there.destroy())
}
