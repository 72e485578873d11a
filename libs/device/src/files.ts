import { Directory, File, Paths } from 'expo-file-system'
import { withExtension } from './fileAddress'
import { uuid } from './random'
import { refusedDownload } from './refusedDownload'

export { fileAddress, plainPath } from './fileAddress'

/** Ends in "/". The phone may empty it at any time, and an update of the app moves it. */
export function cacheFolder(): string {
  return Paths.cache.uri
}

export function documentFolder(): string {
  return Paths.document.uri
}

/** False for an address from an earlier start: an update of the app moves the folders, and a browser's page takes its addresses along. */
export function isCurrentAddress(file: string): boolean {
  return file.startsWith(cacheFolder()) || file.startsWith(documentFolder())
}

/** The files right in the folder; none if it is missing. */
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

/** Makes missing folders and replaces a file. */
export async function writeFile(file: string, content: string | Uint8Array): Promise<void> {
  makeFolderOf(file)
  new File(file).write(content)
}

export async function copyFile(from: string, to: string): Promise<void> {
  makeFolderOf(to)
  await new File(from).copy(new File(to), { overwrite: true })
}

/** A folder with all that is in it, to a place where there is none; a file replaces another. */
export async function moveFile(from: string, to: string): Promise<void> {
  makeFolderOf(to)
  const Kind = Paths.info(from).isDirectory ? Directory : File
  await new Kind(from).move(new Kind(to), { overwrite: true })
}

/** With all that is in it; one that is missing is fine. */
export async function removeFile(fileOrFolder: string): Promise<void> {
  const { exists, isDirectory } = Paths.info(fileOrFolder)
  if (exists) new (isDirectory ? Directory : File)(fileOrFolder).delete()
}

/** Into a new file of the cache folder. */
export async function download(url: string, extension?: string): Promise<{ file: string; headers: Record<string, string> }> {
  const file = cacheFolder() + withExtension(uuid(), extension)
  // until `File.downloadFileAsync` tells status and headers: the older `downloadAsync` tells them, but never answers on Android when the
  // connection breaks half-way
  const { createDownloadResumable } = await import('expo-file-system/legacy')
  try {
    const reply = await createDownloadResumable(url, file).downloadAsync()
    if (!reply || reply.status < 200 || reply.status > 299) throw refusedDownload(reply?.status)
    const headers = Object.entries(reply.headers).map(([name, value]) => [name.toLowerCase(), value])
    return { file, headers: Object.fromEntries(headers) }
  } catch (error) {
    // an error page, or the first half
    await removeFile(file)
    throw error
  }
}

/** What `FormData.append` takes; the file is read when the form is sent. */
export async function formFile(file: string, name: string, type: string): Promise<Blob> {
  return { name, type, bytes: () => readBytes(file) } as unknown as Blob
}

function makeFolderOf(file: string) {
  new Directory(file.slice(0, file.lastIndexOf('/') + 1)).create({ intermediates: true, idempotent: true })
}
