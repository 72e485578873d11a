import { TandriApiError } from './tandriErrors'

/** The timeout applies until the response headers arrive. The body may take longer. */
export async function fetchWithTimeout(url: string, options: RequestInit, timeoutMs: number): Promise<Response> {
  const controller = new AbortController()
  const timer = setTimeout(() => controller.abort(), timeoutMs)
  try {
    return await fetch(url, { ...options, signal: controller.signal })
  } catch (error) {
    throw controller.signal.aborted ? new TandriApiError('Request timed out', 408) : error
  } finally {
    clearTimeout(timer)
  }
}
