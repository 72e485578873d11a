import { fetchUserTagsAsync, postUserTagsAsync } from '@core/state/guest/userTags'
import type { StoreApi } from '@core/state/store/store'

/** For the customer as a whole: no venue has a birthday of its own. False: the service does not keep it for this guest. */
export async function saveBirthday({ dispatch }: Pick<StoreApi, 'dispatch'>, month: string, day: string): Promise<boolean> {
  const isKept = await dispatch(postUserTagsAsync([{ tagKey: 'birthday', tagValue: `${month}-${day}` }])).unwrap()
  if (isKept) dispatch(fetchUserTagsAsync())
  return isKept
}
