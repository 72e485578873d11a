import type { BrowserOptions } from '@core/index'

export const browserOptions: BrowserOptions | undefined = undefined
