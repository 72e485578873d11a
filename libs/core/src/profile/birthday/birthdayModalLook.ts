import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const birthdayModalColours = {
  default: {
    sheetBackground: 'canvas',
    border: 'G4',
    primaryButtonBackground: 'highlight',
    pickerText: 'primary',
    pickerSelectedBackground: 'highlight',
    headerIcon: 'primary',
    closeIcon: 'G1',
    chevron: 'G2',
  },
} satisfies ComponentColourTable

export const birthdayModalVariants = createVariants({
  card: '',
  header: 'flex-row items-center justify-between px-4 pb-2',
  headerLeft: 'flex-row items-center',
  headerTitleWrap: 'pl-2',
  description: 'px-4 pb-4',
  fieldRow: 'flex-row',
  field: 'flex-1 flex-row items-center justify-between rounded-lg border min-h-[60px] px-4 py-1',
  fieldSpacer: 'ml-4',
  bottomSection: 'relative overflow-hidden',
  disclaimer: 'px-4 pt-4 pb-2',
  actions: 'px-4',
  primaryButton: 'items-center justify-center mt-2 rounded-lg py-3 h-[50px]',
  secondaryButton: 'items-center justify-center my-4 h-[44px]',
  sheetDoneRow: 'flex-row justify-end px-4 pb-1',
})
