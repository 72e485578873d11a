import type { ComponentColourTable } from '@core/brand/colours'

export const addTicketsAndVouchersModalColours = {
  default: {
    background: 'canvas',
    closeIcon: 'canvas',
    footerBorder: 'G4',
    headerBackground: 'primary',
    inputBorder: 'G3',
    inputText: 'textPrimary',
    placeholderText: 'G3',
    sectionIcon: 'primary',
    actionButton: 'primary',
    actionButtonBorder: 'primary',
    divider: 'G4',
  },
} satisfies ComponentColourTable
