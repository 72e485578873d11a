import { movingHeader } from '../kit/movingHeader'

export const header = movingHeader(async () => (await import('./headerAnimation')).headerAnimation)
