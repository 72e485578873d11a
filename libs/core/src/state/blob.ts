import { awaitedReducer } from '@core/state/awaited'
import { sliceModule } from '@core/state/sliceModule'

export default sliceModule('blob', awaitedReducer({ totalDownloads: 0, completedDownloads: 0, failedDownloads: 0 }), {
  key: 'blobs',
  allBut: ['totalDownloads', 'completedDownloads', 'failedDownloads'],
})
