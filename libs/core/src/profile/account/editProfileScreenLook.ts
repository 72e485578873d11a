import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const editProfileScreenColours = {
  default: {
    background: 'canvas',
    avatarPlaceholder: 'G5',
    avatarBorder: 'canvas',
    border: 'G4',
    primaryAction: 'primary',
    text: 'textPrimary',
    secondaryText: 'textSecondary',
    error: 'error',
    disabledBackground: 'G5',
    disabledAction: 'G4',
    buttonText: 'G6',
  },
} satisfies ComponentColourTable

export const editProfileScreenVariants = createVariants({
  screen: 'flex-1',
  avatarSection: 'items-center pb-8',
  avatar: 'h-28 w-28 items-center justify-center overflow-hidden rounded-full border-4',
  avatarAction: 'min-h-11 flex-row items-center gap-2 px-2',
  loading: 'items-center py-12',
  field: 'mb-4 rounded-xl border px-4 py-2',
  fieldInput: 'min-h-10 font-zu-normal text-[16px]',
  disabledField: 'rounded-xl border px-4 py-3',
  passwordSection: 'mt-8 border-y',
  passwordButton: 'h-16 justify-center',
  deleteButton: 'h-20 flex-row items-center gap-3',
  saveContainer: 'border-t p-4',
  saveButton: 'h-[50px] items-center justify-center rounded-xl',
})
