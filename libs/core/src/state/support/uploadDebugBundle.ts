import { cacheFolder, formFile, removeFile, writeFile } from '@device/files'
import { withTimeout } from '@device/withTimeout'
import type { DebugBundle } from './debugBundle'

type Upload = { endpoint: string; headers: Record<string, string>; bundle: DebugBundle }

/** Long, because a bundle may have several megabytes, and the network may be slow. */
const uploadTimeoutMs = 120_000

/** After an error reply, rejects with an error that has its `status`, so that the caller can refresh the session after a 401. */
export async function uploadDebugBundle({ endpoint, headers, bundle }: Upload): Promise<{ caseId: string }> {
  const name = `debug-bundle-${Date.now()}.json.gz`
  const file = `${cacheFolder()}debug-uploads/${name}`
  // `fetch` sets the content type of the form
  const { 'Content-Type': _, ...formHeaders } = headers
  try {
    const { gzipSync } = await import('fflate')
    await writeFile(file, gzipSync(new TextEncoder().encode(JSON.stringify(bundle))))
    const form = new FormData()
    form.append('file', await formFile(file, name, 'application/gzip'))
    for (const [field, value] of Object.entries({ ...bundle.meta, ...bundle.device })) if (value) form.append(field, value)

    return await withTimeout(uploadTimeoutMs, async (signal) => {
      const reply = await fetch(endpoint, { method: 'POST', headers: formHeaders, body: form, signal })
      if (reply.ok) return { caseId: (await reply.json()).caseId }
      const text = await reply.text().catch(() => '')
      throw Object.assign(new Error(`Debug bundle upload failed with status ${reply.status}: ${text}`), { status: reply.status })
    })
  } finally {
    await removeFile(file)
  }
}
