import { useOIDCAuth } from '@core/state/session/useOIDCAuth'
import { describeFailure } from '@core/state/store/describeFailure'
import { zuAlert } from '@core/ui/zuAlert'

/** Opens the sign-in page. Returns whether the guest has signed in. If not, an alert says so, also if they have cancelled. */
export function useAccountSignIn() {
  const { prompt } = useOIDCAuth()
  return async () => {
    try {
      const { type } = await prompt({ isSignupFlow: false })
      if (type === 'success') return true
      // `prompt` has already shown an alert
      if (type === 'offline') return false
      console.error('[onboarding] auth prompt failed:', `Auth prompt result: ${type}`)
    } catch (error) {
      console.error('[onboarding] auth prompt failed:', describeFailure(error))
    }
    zuAlert('SignInErrorTitle', 'SignInErrorMessage')
    return false
  }
}
