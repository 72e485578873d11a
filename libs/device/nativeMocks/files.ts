// The app's folders, and the assets of the build.

import { constants, copyFileSync, existsSync, mkdirSync, renameSync, statSync, writeFileSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { basename, join } from 'node:path'
import { fileURLToPath, pathToFileURL } from 'node:url'
import { expoModule, SharedObject } from './expo'
import type { App } from './phone'

type Target = { path: string }
type MoveOptions = { overwrite?: boolean }

const isFolder = (path: string) => existsSync(path) && statSync(path).isDirectory()

/** URLs of folders end in a slash. */
const urlOf = (path: string) => pathToFileURL(isFolder(path) ? join(path, '/') : path).href

class FileSystemPath extends SharedObject {
  path: string
  constructor(readonly uri: string) {
    super()
    this.path = fileURLToPath(uri)
  }
  validatePath() {}
}

class FileSystemFile extends FileSystemPath {
  get exists() {
    return existsSync(this.path) && !isFolder(this.path)
  }
  text() {
    return readFile(this.path, 'utf8')
  }
  async bytes() {
    return new Uint8Array(await readFile(this.path))
  }
  write(content: string | Uint8Array) {
    writeFileSync(this.path, content)
  }
  async copy(to: Target, { overwrite }: MoveOptions = {}) {
    copyFileSync(this.path, to.path, overwrite ? 0 : constants.COPYFILE_EXCL)
  }
  async move(to: Target, { overwrite }: MoveOptions = {}) {
    if (!overwrite && existsSync(to.path)) throw new Error(`${to.path} already exists`)
    renameSync(this.path, to.path)
  }
}

class FileSystemDirectory extends FileSystemPath {
  get exists() {
    return isFolder(this.path)
  }
  create({ intermediates = false, idempotent = false } = {}) {
    if (!idempotent || !this.exists) mkdirSync(this.path, { recursive: intermediates })
  }
  async move(to: Target) {
    renameSync(this.path, existsSync(to.path) ? join(to.path, basename(this.path)) : to.path)
  }
}

export const files = ({ persisted: { folder }, build }: App) => ({
  FileSystem: expoModule({
    FileSystemFile,
    FileSystemDirectory,
    cacheDirectory: urlOf(join(folder, 'cache')),
    documentDirectory: urlOf(join(folder, 'documents')),
    info(url: string) {
      const path = fileURLToPath(url)
      return { exists: existsSync(path), isDirectory: isFolder(path) }
    },
  }),
  ExpoAsset: expoModule({
    // an exported build names its files by their hash
    downloadAsync: async (_: string, hash: string) => urlOf(join(build, 'assets', hash)),
  }),
})
