/**
 * Asks something of the entries of an IndexedDB database. Its connection stays open and a write is committed at once:
 * only so does it survive a page that closes right behind it.
 */
export function browserDatabase(name: string) {
  let opening: Promise<IDBDatabase> | undefined

  async function open(): Promise<IDBDatabase> {
    const request = indexedDB.open(name, 1)
    request.onupgradeneeded = () => request.result.createObjectStore('entries')
    const database = await new Promise<IDBDatabase>((resolve, reject) => {
      request.onsuccess = () => resolve(request.result)
      request.onerror = () => reject(request.error)
    })
    // an iPhone ends connections of pages that were away for long
    database.onclose = () => {
      opening = undefined
    }
    return database
  }

  return async function inStore<Result>(mode: IDBTransactionMode, ask: (store: IDBObjectStore) => IDBRequest): Promise<Result> {
    opening ??= open()
    const database = await opening.catch((error) => {
      opening = undefined
      throw error
    })
    return new Promise<Result>((resolve, reject) => {
      const transaction = database.transaction('entries', mode)
      const request = ask(transaction.objectStore('entries'))
      transaction.onabort = () => reject(transaction.error)
      // what is read is there before its transaction ends
      if (mode === 'readonly') request.onsuccess = () => resolve(request.result)
      else {
        transaction.oncomplete = () => resolve(request.result)
        transaction.commit()
      }
    })
  }
}
