import { selectAvatarBaseUrl, selectVenueId } from '@core/state/content/venueSelection'
import { selectAppId } from '@core/state/store/app'
import { useAppSelector } from '@core/state/store/store'
import { isWebUrl } from '@widgets/isWebUrl'
import { DEFAULT_AVATAR_BASE_URL } from './defaultAvatarBaseUrl'

export function useAvatarBaseUrl({ baseUrl }: { baseUrl?: string } = {}) {
  const baseUrlOfVenue = useAppSelector(selectAvatarBaseUrl)
  const appId = useAppSelector(selectAppId)
  const venueId = useAppSelector(selectVenueId)
  const venueBaseUrl = `${baseUrl ?? baseUrlOfVenue ?? DEFAULT_AVATAR_BASE_URL}/${appId || venueId || 'default'}`
  return {
    venueBaseUrl,
    /** Resolves a configured avatar, which is a file name or a full URL. */
    getAvatarUrl: (avatar: string) => (!avatar || isWebUrl(avatar) ? avatar : `${venueBaseUrl}/${avatar}`),
  }
}
