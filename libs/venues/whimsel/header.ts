import { animatedHeader } from '../kit/animatedHeader'

export const header = animatedHeader(async () => (await import('./headerAnimation')).headerAnimation)
