import { selectAuthUserId } from '@core/state/session/auth'
import { callPlatform } from '@core/state/session/callPlatform'
import { getErrorStatus } from '@core/state/session/gateway'
import { listOf, mapOf, recordOf } from '@core/state/store/decoders'
import { describeFailure } from '@core/state/store/describeFailure'
import { createAppAsyncThunk, type StoreApi } from '@core/state/store/store'
import { withFallbackAfter } from '@device/withFallbackAfter'

/** What the platform knows of a guest, for the customer as a whole or for one venue. */
export type UserTagRecord = { customerId?: string; venueId?: string; tagMap?: Record<string, { tagValue?: string }[]> }

export const readUserTags = listOf(recordOf<UserTagRecord>({ tagMap: mapOf(listOf(recordOf({}, 'tagValue'))) }, 'venueId'))

/** Null clears the tag. */
export type TagValue = { tagKey: string; tagValue: string | null; venueId?: string }

/** In ms: how long a list waits for those before it. One that the network has swallowed would keep the guest for a minute. */
const queueTimeoutMs = 3000

/** Over when all lists are that were given so far. */
let allBefore = Promise.resolve(true)

/**
 * All values of a tag go in one list: they take the place of those it had. One list after the other, so that an older one does not arrive
 * last; where one has overtaken another, it is sent again behind that. What was answered with an account reaches that one or none: when
 * its session dies on the way, the guest is an anonymous one, whose answers go to whoever signs in next.
 */
export function setUserTags(api: StoreApi, tagValueDTOs: TagValue[]) {
  const sender = api.getState().auth
  const isStillHere = () => {
    const { mode, userId } = api.getState().auth
    return userId === sender.userId || (mode === 'anonymous' && sender.mode === 'anonymous')
  }
  const sent = { tagValueDTOs, addMultiSelectValue: false }
  const send = () => callPlatform(api, 'tag', 'UserTagsManagementApi', 'setUserTagsForCurrentUser', sent, isStillHere)

  const before = allBefore
  const isInTurn = withFallbackAfter(before, queueTimeoutMs, false)
  const answer = isInTurn.then(send)
  const lastWord = answer.then(async () => (await isInTurn) || before.then(send))
  // with their outcomes each would hold those of all before it
  allBefore = Promise.allSettled([before, lastWord]).then(() => true)
  return answer
}

/** Replies that say "not for this guest". What they chose stays on the phone. */
const notApplicable: unknown[] = [401, 403, 404]

/** False: the service keeps no tags for this guest. */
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

/** Rejects when the guest has changed meanwhile: the tags would be another's. */
export const fetchUserTagsAsync = createAppAsyncThunk<UserTagRecord[], void>('userTags/fetch', async (_, api) => {
  const uuid = selectAuthUserId(api.getState())
  if (!uuid) return []
  try {
    const tags = await callPlatform(api, 'tag', 'UserTagsManagementApi', 'getUserTagsByUuidAcrossAllVenues', { uuid })
    if (selectAuthUserId(api.getState()) !== uuid) throw new Error('These are the tags of another guest')
    return readUserTags(tags) ?? []
  } catch (error) {
    if (getErrorStatus(error) === 404) return []
    console.error('Error in fetchUserTagsAsync', JSON.stringify(describeFailure(error)))
    throw error
  }
})
