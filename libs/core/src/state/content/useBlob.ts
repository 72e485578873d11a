import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { isCurrentAddress } from '@device/files'
import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useState } from 'react'
import type { ImageSourcePropType } from 'react-native'
import { BlobDownloadAsync, selectBlobOrNotFound } from './blob'
import { prioritizeWhileVisible } from './downloadQueue'

const isMissing = (status?: string) => status === 'not-found' || status === 'empty' || status === 'error'

/** A remote file by its copy on the phone, which is fetched when there is none. Without a `url` nothing happens. */
export function useBlob(url?: string, manualDelete?: boolean, fileType?: string, cacheKey?: string) {
  const dispatch = useAppDispatcher()
  const name = url && (cacheKey || url)
  const found = useAppSelector(selectBlobOrNotFound(name))
  const status = found?.status

  // some screens are drawn before they are shown, and others lie below; there is none where a brand is shown without its screens
  const screen = useContext(NavigationContext)
  useEffect(() => {
    if (name && isMissing(status)) return prioritizeWhileVisible(name, () => screen?.isFocused() ?? true)
  }, [name, status, screen])

  useEffect(() => {
    if (url && isMissing(status)) dispatch(BlobDownloadAsync({ url, cacheKey, fileType, manualDelete }))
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
