import type { RootState } from '@core/frame/createAppStore'
import { awaitedAsync, awaitedReducer } from '@core/state/awaited'
import { sliceModule } from '@core/state/sliceModule'
import { createSelector } from '@reduxjs/toolkit'

export type MessageData = { id: string; expireTimestamp?: string }

export type ExperienceState = {
  ids: string[]
  entities: Record<string, MessageData>
  /** message id to true (read) or false; marks outlive the message they belong to */
  isReadMap: Record<string, boolean>
  isRedeemedMap: Record<string, boolean>
  pushToken?: string
}

const initialState: ExperienceState = { ids: [], entities: {}, isReadMap: {}, isRedeemedMap: {} }

export const fetchAllMessagesAsync = awaitedAsync('experience/getAll')

/** Still valid; a message without an end always is, one whose end is not a time never. */
export const fExpiredMessages = ({ expireTimestamp }: MessageData) => !expireTimestamp || Date.parse(expireTimestamp) > Date.now()

/** Over all venues: the number on the app's icon. */
export const selectUnreadCount = createSelector(
  (state: RootState) => state.experience,
  ({ entities, isReadMap }) =>
    Object.entries(isReadMap).filter(([id, isRead]) => {
      const message = entities[id]
      return isRead === false && message && fExpiredMessages(message)
    }).length,
)

export default sliceModule('experience', awaitedReducer(initialState))
