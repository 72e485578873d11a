import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

/** Colours of the sign-in button. */
export const accountAccessColours = {
  default: { primaryButtonBackground: 'link', primaryButtonText: 'canvas' },
} satisfies ComponentColourTable

export const accountAccessVariants = createVariants({
  container: 'w-full flex-1',
  body: 'mb-4 px-6',
  button: 'self-stretch mx-4 mt-4 h-12 rounded-xl items-center justify-center border',
})
