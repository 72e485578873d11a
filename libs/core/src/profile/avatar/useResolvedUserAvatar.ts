import { selectIsSignedIn } from '@core/state/session/auth'
import { selectUserAvatar } from '@core/state/session/user'
import { selectLoginEnabled } from '@core/state/store/app'
import { useAppSelector } from '@core/state/store/store'

/** The face that the guest has chosen. Where one can sign in, it shows only while he is. */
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
