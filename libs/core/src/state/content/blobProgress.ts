import type { RootState } from '@core/frame/start/createAppStore'
import { selectBlobs } from './blob'

export const selectTotalDownloads = (state: RootState) => selectBlobs(state).totalDownloads
export const selectCompletedDownloads = (state: RootState) => selectBlobs(state).completedDownloads
export const selectFailedDownloads = (state: RootState) => selectBlobs(state).failedDownloads

/** The share of downloads that have finished or failed: from 0 to 1, rounded to two decimals. */
export function selectTotalProgress(state: RootState): number {
  const { totalDownloads, completedDownloads, failedDownloads } = selectBlobs(state)
  return totalDownloads ? Math.round(((failedDownloads + completedDownloads) / totalDownloads) * 100) / 100 : 0
}

export const selectIsDownloadComplete = (state: RootState) => selectTotalProgress(state) === 1
export const selectIsFailure = (state: RootState) => selectIsDownloadComplete(state) && selectFailedDownloads(state) > 0
