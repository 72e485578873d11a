import { selectVenueId } from '@core/state/content/venueSelection'
import { callPlatform } from '@core/state/session/callPlatform'
import { describeFailure } from '@core/state/store/describeFailure'
import { createAppAsyncThunk } from '@core/state/store/store'
import type { PlanItem } from './planItems'

type Interest = Pick<PlanItem, 'type' | 'itemId'> & { categoryIds?: (string | undefined)[] }

/** The tags for a planned item: one for itself, and one for each of its categories. */
export function buildPlanInterestTagDTOs(venueId: string | undefined, { type, itemId, categoryIds = [] }: Interest) {
  if (!venueId || !itemId) return []
  const kind = type === 'poi' ? 'poi' : 'event'
  const categories = [...new Set(categoryIds)].filter((id) => id !== undefined && id !== '')
  return [
    { tagKey: `${kind}Interests_${venueId}`, tagValue: itemId, venueId },
    ...categories.map((tagValue) => ({ tagKey: `${kind}CategoryInterests_${venueId}`, tagValue, venueId })),
  ]
}

/** Saves on the platform that the guest is interested in a planned item. A failure does not affect the plan. */
export const postPlanInterestTagsAsync = createAppAsyncThunk<void, Interest>('plan/postInterestTags', async (interest, api) => {
  const tagValueDTOs = buildPlanInterestTagDTOs(selectVenueId(api.getState()), interest)
  if (!api.getState().auth.token?.accessToken || !tagValueDTOs.length) return
  try {
    // `addMultiSelectValue` keeps the guest's other interests
    await callPlatform(api, 'tag', 'UserTagsManagementApi', 'setUserTagsForCurrentUser', { tagValueDTOs, addMultiSelectValue: true })
  } catch (error) {
    console.log('[Plan] Failed to update user plan interest tags', describeFailure(error))
  }
})
