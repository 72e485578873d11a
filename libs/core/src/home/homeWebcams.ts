import type { AppDispatch, RootState } from '@core/frame/start/createAppStore'
import { orderWebcams } from '@core/info/webcams/orderWebcams'
import { selectWebcams } from '@core/points/poi'
import { BlobRenewAsync } from '@core/state/content/blob'
import { selectWebcamPoiOrder } from '@core/venues/venueDetails'
import { createSelector } from '@reduxjs/toolkit'

export const MAX_HOME_WEBCAMS = 6

/** The webcams that the home screen shows. */
export const selectHomeWebcams = createSelector([selectWebcams, selectWebcamPoiOrder], (webcams, order) =>
  orderWebcams(webcams, order, ({ title }) => title).slice(0, MAX_HOME_WEBCAMS),
)

/** Replaces the stored images of these webcams with current ones. */
export const renewHomeWebcams = () => (dispatch: AppDispatch, getState: () => RootState) =>
  dispatch(BlobRenewAsync(selectHomeWebcams(getState()).flatMap(({ webcamUrls }) => webcamUrls?.thumbnailUrl || [])))
