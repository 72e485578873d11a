import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const permissionsColours = { default: { primary: 'primary' } } satisfies ComponentColourTable

export const permissionsVariants = createVariants({
  container: 'items-center justify-center',
  inner: 'w-full max-w-[480px] px-4',
  row: 'flex-row p-4',
  iconWrap: 'pl-1',
  textGroup: 'flex-1 gap-1 pl-4',
})
