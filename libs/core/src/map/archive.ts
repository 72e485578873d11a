import { fileUrl, plainPath, readBytes, writeFile } from '@device/files'

/** Returns the files of a zip archive by path. Leaves out files whose path leads outside the target folder. */
export async function readArchive(archive: string): Promise<Record<string, Uint8Array>> {
  const [{ unzipSync }, bytes] = await Promise.all([import('fflate'), readBytes(archive)])
  return unzipSync(bytes, {
    filter: ({ name }) => {
      if (name.endsWith('/')) return false
      const isOutside = /^[/\\]|(^|[/\\])\.\.([/\\]|$)/.test(name)
      if (isOutside) console.warn(`[archive] skipped "${name}", because its path leads outside the target folder`)
      return !isOutside
    },
  })
}

export async function writeFiles(folder: string, files: Record<string, Uint8Array>): Promise<void> {
  for (const [path, bytes] of Object.entries(files)) await writeFile(fileUrl(`${plainPath(folder)}/${path}`), bytes)
}
