import { lazyComponents } from '@core/brand/lazyComponent'

/** Lazy, because few customers have a mountain. */
export const lazyWeather = lazyComponents(() => import('./weatherChunk'))
