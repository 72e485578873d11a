import { TandriApiError } from './tandriErrors'

/** The timeout applies until the response headers arrive. The body may take longer. */
export async function fetchWithTimeout(url: string, options: RequestInit, timeoutMs: number): Promise<Response> {
  const limit = new AbortController()
  const timer = setTimeout(() => limit.abort(), timeoutMs)
  try {
    return await fetch(url, { ...options, signal: limit.signal })
  } catch (error) {
    throw limit.signal.aborted ? new TandriApiError('Request timed out', 408) : error
  } finally {
    clearTimeout(timer)
  }
}
