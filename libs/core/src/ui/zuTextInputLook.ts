import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const zuTextInputColours = {
  default: { label: 'G1', border: 'G3', disabledBorder: 'G3', errorBorder: 'G3' },
} satisfies ComponentColourTable

export const zuTextInputVariants = createVariants({
  container: 'h-[60px] w-full rounded-xl border',
  label: 'px-4',
  input: 'h-full p-4 font-zu-normal text-[16px]',
})
