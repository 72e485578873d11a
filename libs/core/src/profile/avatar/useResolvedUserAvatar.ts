import { selectIsSignedIn } from '@core/state/session/auth'
import { selectUserAvatar } from '@core/state/session/user'
import { selectLoginEnabled } from '@core/state/store/app'
import { useAppSelector } from '@core/state/store/store'

/** The chosen avatar. If the app has accounts, `hasAvatar` is true only for signed-in guests: others should see an icon instead. */
export function useResolvedUserAvatar() {
  const resolvedAvatarUri = useAppSelector(selectUserAvatar)
  const canLogin = useAppSelector(selectLoginEnabled)
  const isSignedIn = useAppSelector(selectIsSignedIn)
  return {
    hasAvatar: Boolean(resolvedAvatarUri) && (!canLogin || isSignedIn),
    isAvatarSvg: typeof resolvedAvatarUri === 'string' && /\.svg$/i.test(resolvedAvatarUri),
    resolvedAvatarUri,
  }
}
