import { lateComponents } from '@core/brand/lateComponent'

/** Few customers have a mountain: the others need not load its cards. */
export const laterWeather = lateComponents(() => import('./weatherCards'))
