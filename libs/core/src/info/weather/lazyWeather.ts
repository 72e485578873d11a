import { lazyComponents } from '@core/brand/lazyComponent'

/** Few customers have a mountain: the others need not load its cards. */
export const lazyWeather = lazyComponents(() => import('./weatherChunk'))
