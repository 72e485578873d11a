/*
 * Starts the local platform on the host and port of the base URL, prints its addresses and stops
 * it on SIGINT or SIGTERM.
 */
import { startPlatform } from './platform'
import { baseUrl } from './settings'

const { hostname, port } = new URL(baseUrl)

async function main() {
  // URL also leaves the port empty if it is the default of the scheme, such as 80 for http.
  if (!port) throw new Error(`EXPO_PUBLIC_BASE_URL needs a port: ${baseUrl}`)
  const { origin, stop } = await startPlatform(Number(port), hostname)
  console.log(
    `The local platform runs at ${origin}\nSimulate a location: ${origin}/stand\nOpen and close events: ${origin}/season\nSimulate faults: ${origin}/faults`,
  )
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, stop)
}

main().catch((error: NodeJS.ErrnoException) => {
  console.error(error.code === 'EADDRINUSE' ? `Port ${port} is in use. Is the local platform already running?` : error.message)
  process.exitCode = 1
})
