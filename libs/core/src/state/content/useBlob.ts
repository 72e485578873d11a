import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { isCurrentAddress } from '@device/files'
import { useEffect, useState } from 'react'
import type { ImageSourcePropType } from 'react-native'
import { BlobDownloadAsync, selectBlobOrNotFound } from './blob'

/** A remote file by its copy on the phone, which is fetched when there is none. Without a `url` nothing happens. */
export function useBlob(url?: string, manualDelete?: boolean, fileType?: string, cacheKey?: string) {
  const dispatch = useAppDispatcher()
  const found = useAppSelector(selectBlobOrNotFound(url && (cacheKey || url)))
  const status = found?.status

  useEffect(() => {
    const isMissing = status === 'not-found' || status === 'empty' || status === 'error'
    if (url && isMissing) dispatch(BlobDownloadAsync({ url, cacheKey, fileType, manualDelete }))
  }, [dispatch, url, cacheKey, fileType, manualDelete, status])

  const blob = found?.status === 'not-found' ? undefined : found
  return {
    fileName: blob?.file && isCurrentAddress(blob.file) ? blob.file : undefined,
    blob,
    isLoading: status !== 'done' && status !== 'error',
    error: status === 'error',
    etag: blob?.etag,
  }
}

/**
 * A remote picture by its copy on the phone, and the fallback before there is one and after a failure.
 * While another picture loads, the last one stays. `true` says that there is no fallback.
 */
export function useBlobImageFile(
  url?: string,
  fallback?: boolean | ImageSourcePropType,
  otherFallback?: ImageSourcePropType,
): ImageSourcePropType | undefined {
  const { fileName, blob, error } = useBlob(url)
  const [last, setLast] = useState<string>()

  const shown = error ? undefined : (blob?.status === 'done' && fileName) || last
  if (shown !== last) setLast(shown)

  if (shown) return { uri: shown }
  if (fallback === true) return undefined
  return fallback || otherFallback
}
