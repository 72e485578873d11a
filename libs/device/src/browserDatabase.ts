/**
 * Returns a function that sends one request to an IndexedDB database. The connection stays open and writes are committed immediately:
 * otherwise a write is lost if the page closes right after it.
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
    // iOS closes the connections of pages that were in the background for long
    database.onclose = () => {
      opening = undefined
    }
    return database
  }

  return async function withStore<Result>(mode: IDBTransactionMode, createRequest: (store: IDBObjectStore) => IDBRequest): Promise<Result> {
    opening ??= open()
    const database = await opening.catch((error) => {
      opening = undefined
      throw error
    })
    return new Promise<Result>((resolve, reject) => {
      const transaction = database.transaction('entries', mode)
      const request = createRequest(transaction.objectStore('entries'))
      transaction.onabort = () => reject(transaction.error)
      // a read has its result before the transaction completes
      if (mode === 'readonly') request.onsuccess = () => resolve(request.result)
      else {
        transaction.oncomplete = () => resolve(request.result)
        transaction.commit()
      }
    })
  }
}
