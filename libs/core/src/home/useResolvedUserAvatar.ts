import { selectLoginEnabled } from '@core/state/app'
import { selectAuthMode, selectAuthState } from '@core/state/auth'
import { useAppSelector } from '@core/state/store'
import { selectUserAvatar } from '@core/state/user'

/** The face that the guest has chosen. Where one can sign in, it shows only while he is. */
export function useResolvedUserAvatar() {
  const resolvedAvatarUri = useAppSelector(selectUserAvatar)
  const canLogin = useAppSelector(selectLoginEnabled)
  const isSignedIn = useAppSelector((state) => selectAuthMode(state) === 'credentialed' && selectAuthState(state) === 'authenticated')
  return {
    hasAvatar: Boolean(resolvedAvatarUri) && (!canLogin || isSignedIn),
    isAvatarSvg: typeof resolvedAvatarUri === 'string' && /\.svg$/i.test(resolvedAvatarUri),
    resolvedAvatarUri,
  }
}
