import { startPlatform } from './platform'
import { baseUrl } from './settings'

const { hostname, port } = new URL(baseUrl)

async function main() {
  if (!port) throw new Error(`EXPO_PUBLIC_BASE_URL names no port to run on: ${baseUrl}`)
  const { origin, stop } = await startPlatform(Number(port), hostname)
  console.log(
    `The local platform runs at ${origin}\nStand in a park: ${origin}/stand\nOpen and close events: ${origin}/season\nMake it fail: ${origin}/faults`,
  )
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, stop)
}

main().catch((error: NodeJS.ErrnoException) => {
  console.error(error.code === 'EADDRINUSE' ? `Port ${port} is taken: does the local platform run already?` : error.message)
  process.exitCode = 1
})
