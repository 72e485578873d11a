import { selectAuthUserId } from '@core/state/session/auth'
import { callPlatform } from '@core/state/session/callPlatform'
import { getErrorStatus } from '@core/state/session/gateway'
import { listOf, mapOf, recordOf } from '@core/state/store/decoders'
import { describeFailure } from '@core/state/store/describeFailure'
import { createAppAsyncThunk, type StoreApi } from '@core/state/store/store'
import { withFallbackAfter } from '@device/withFallbackAfter'

/** The tags of a guest, for one venue, or for all if there is no `venueId`. */
export type UserTagRecord = { customerId?: string; venueId?: string; tagMap?: Record<string, { tagValue?: string }[]> }

export const decodeUserTags = listOf(recordOf<UserTagRecord>({ tagMap: mapOf(listOf(recordOf({}, 'tagValue'))) }, 'venueId'))

/** Null clears the tag. */
export type TagValue = { tagKey: string; tagValue: string | null; venueId?: string }

/** How long a request waits for earlier ones. Otherwise, one that never gets a reply would block the guest for a minute. */
const queueTimeoutMs = 3000

/** Resolves when all requests so far have finished. */
let earlierRequests = Promise.resolve(true)

/**
 * Replaces all values of the given tags. Requests run one after the other, so that an older one does not arrive last. If an earlier one
 * takes too long, this one does not wait for it, but is sent again after it has finished. Rejects if the guest has signed in since the
 * call, or is no longer signed in, because the answers could end up in the wrong account.
 */
export function setUserTags(api: StoreApi, tagValueDTOs: TagValue[]) {
  const sender = api.getState().auth
  const isSameGuest = () => {
    const { mode, userId } = api.getState().auth
    return userId === sender.userId || (mode === 'anonymous' && sender.mode === 'anonymous')
  }
  const body = { tagValueDTOs, addMultiSelectValue: false }
  const send = () => callPlatform(api, 'tag', 'UserTagsManagementApi', 'setUserTagsForCurrentUser', body, isSameGuest)

  const earlier = earlierRequests
  const isInOrder = withFallbackAfter(earlier, queueTimeoutMs, false)
  const reply = isInOrder.then(send)
  const resent = reply.then(async () => (await isInOrder) || earlier.then(send))
  // drop the results, or each promise would keep those of all earlier ones in memory
  earlierRequests = Promise.allSettled([earlier, resent]).then(() => true)
  return reply
}

/** Status codes which mean that the platform stores no tags for this guest. The answers are then only on the phone. */
const notApplicable: unknown[] = [401, 403, 404]

/** Returns false if the platform stores no tags for this guest. */
export const postUserTagsAsync = createAppAsyncThunk<boolean, TagValue[]>('userTags/post', async (tags, api) => {
  try {
    await setUserTags(api, tags)
    return true
  } catch (error) {
    const status = getErrorStatus(error)
    if (!notApplicable.includes(status)) {
      console.error('Error in postUserTagsAsync', describeFailure(error))
      throw error
    }
    console.log(`User tags post not applicable (${status}) — ignoring.`)
    return false
  }
})

/** Rejects if the guest has changed during the request, because the tags belong to the previous one. */
export const fetchUserTagsAsync = createAppAsyncThunk<UserTagRecord[], void>('userTags/fetch', async (_, api) => {
  const uuid = selectAuthUserId(api.getState())
  if (!uuid) return []
  try {
    const tags = await callPlatform(api, 'tag', 'UserTagsManagementApi', 'getUserTagsByUuidAcrossAllVenues', { uuid })
    if (selectAuthUserId(api.getState()) !== uuid) throw new Error('The guest has changed during the request')
    return decodeUserTags(tags) ?? []
  } catch (error) {
    if (getErrorStatus(error) === 404) return []
    console.error('Error in fetchUserTagsAsync', JSON.stringify(describeFailure(error)))
    throw error
  }
})
