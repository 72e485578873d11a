import type { AppConfig } from '@core/state/store/app'
import { hasFeature } from '@core/state/store/features'

type StepName = 'accountAccess' | 'name' | 'avatar' | 'permissions' | 'preferences' | 'final'

/** The onboarding steps that the app's configuration needs, in order. */
export function stepOrder({ features, avatars }: AppConfig): StepName[] {
  const canLogin = hasFeature('LOGIN', features)
  return [
    ...(canLogin ? (['accountAccess'] as const) : []),
    'name',
    ...(avatars.length ? (['avatar'] as const) : []),
    'permissions',
    'preferences',
    'final',
  ]
}
