import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { isCurrentUrl } from '@device/files'
import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useState } from 'react'
import type { ImageSourcePropType } from 'react-native'
import { BlobDownloadAsync, selectBlobOrNotFound } from './blob'
import { prioritizeWhileVisible } from './downloadQueue'

const needsDownload = (status?: string) => status === 'not-found' || status === 'empty' || status === 'error'

/** Returns the local copy of a remote file, and downloads it if there is none. Without a `url`, `isLoading` is always true. */
export function useBlob(url?: string, manualDelete?: boolean, fileType?: string, cacheKey?: string) {
  const dispatch = useAppDispatcher()
  const name = url && (cacheKey || url)
  const found = useAppSelector(selectBlobOrNotFound(name))
  const status = found?.status

  // files of screens without focus get no priority: those are preloaded, or covered by another screen
  const screen = useContext(NavigationContext)
  useEffect(() => {
    if (name && needsDownload(status)) return prioritizeWhileVisible(name, () => screen?.isFocused() ?? true)
  }, [name, status, screen])

  useEffect(() => {
    if (url && needsDownload(status)) dispatch(BlobDownloadAsync({ url, cacheKey, fileType, manualDelete }))
  }, [dispatch, url, cacheKey, fileType, manualDelete, status])

  const blob = found?.status === 'not-found' ? undefined : found
  return {
    fileName: blob?.file && isCurrentUrl(blob.file) ? blob.file : undefined,
    blob,
    isLoading: status !== 'done' && status !== 'error',
    error: status === 'error',
    etag: blob?.etag,
  }
}

/** For `useBlobImageFile`: returns undefined while there is no image. */
export const noFallback = true

/**
 * Returns the local copy of a remote image, or the fallback while there is none and after a failure. When the URL changes, the previous
 * image stays until the new one has loaded. `fallback` is `noFallback` for no fallback at all, and `false` or undefined for `otherFallback`.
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
  if (fallback === noFallback) return undefined
  return fallback || otherFallback
}
