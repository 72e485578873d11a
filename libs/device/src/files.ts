import { Directory, File, Paths } from 'expo-file-system'
import { downloadError } from './downloadError'
import { withExtension } from './fileUrl'
import { uuid } from './random'

export { fileUrl, plainPath } from './fileUrl'

/** A "file://" URL that ends in "/". The system may empty this folder at any time, and an app update moves it. */
export function cacheFolder(): string {
  return Paths.cache.uri
}

export function documentFolder(): string {
  return Paths.document.uri
}

/**
 * Whether a file URL that this module returned earlier is still valid: an app update moves the folders, and in browsers these URLs are only
 * valid until the page closes.
 */
export function isCurrentUrl(file: string): boolean {
  return file.startsWith(cacheFolder()) || file.startsWith(documentFolder())
}

/** Returns the URLs of the files directly in the folder. The list is empty if the folder is missing. */
export async function listFiles(folder: string): Promise<string[]> {
  const directory = new Directory(folder)
  if (!directory.exists) return []
  return directory.list().flatMap((entry) => (entry instanceof File ? [entry.uri] : []))
}

export async function fileExists(file: string): Promise<boolean> {
  return new File(file).exists
}

export function readText(file: string): Promise<string> {
  return new File(file).text()
}

export function readBytes(file: string): Promise<Uint8Array> {
  return new File(file).bytes()
}

/** Creates missing folders, and replaces an existing file. */
export async function writeFile(file: string, content: string | Uint8Array): Promise<void> {
  createParentFolder(file)
  new File(file).write(content)
}

export async function copyFile(from: string, to: string): Promise<void> {
  createParentFolder(to)
  await new File(from).copy(new File(to), { overwrite: true })
}

/** Moves a file or a folder. A file replaces an existing one; the target of a folder must not exist yet. */
export async function moveFile(from: string, to: string): Promise<void> {
  createParentFolder(to)
  const Kind = Paths.info(from).isDirectory ? Directory : File
  await new Kind(from).move(new Kind(to), { overwrite: true })
}

/** Deletes a file, or a folder with its content. Does nothing if it is missing. */
export async function removeFile(fileOrFolder: string): Promise<void> {
  const { exists, isDirectory } = Paths.info(fileOrFolder)
  if (exists) new (isDirectory ? Directory : File)(fileOrFolder).delete()
}

/**
 * Downloads into a new file in the cache folder, with this extension ("png"). The names of the returned headers are in lower case. In
 * browsers, `file` may be the remote URL instead, which can be shown, but perhaps not read.
 */
export async function download(url: string, extension?: string): Promise<{ file: string; headers: Record<string, string> }> {
  const file = cacheFolder() + withExtension(uuid(), extension)
  // A resumable download, because `File.downloadFileAsync` returns neither status nor headers, and the legacy function
  // `downloadAsync(url, file)` never settles on Android if the connection breaks.
  // Workaround: remove it when `File.downloadFileAsync` returns status and headers.
  const { createDownloadResumable } = await import('expo-file-system/legacy')
  try {
    const reply = await createDownloadResumable(url, file).downloadAsync()
    if (!reply || reply.status < 200 || reply.status > 299) throw downloadError(reply?.status)
    const headers = Object.entries(reply.headers).map(([name, value]) => [name.toLowerCase(), value])
    return { file, headers: Object.fromEntries(headers) }
  } catch (error) {
    // the file may be an error page, or incomplete
    await removeFile(file)
    throw error
  }
}

/** Returns a value for `FormData.append`. Expo's `fetch` calls `bytes` when it sends the form. */
export async function formFile(file: string, name: string, type: string): Promise<Blob> {
  return { name, type, bytes: () => readBytes(file) } as unknown as Blob
}

function createParentFolder(file: string) {
  new Directory(file.slice(0, file.lastIndexOf('/') + 1)).create({ intermediates: true, idempotent: true })
}
