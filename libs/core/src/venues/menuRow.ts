import { atOpacity } from '@core/brand/colours'

/** Styles shared by all rows of the venue menu. */
export const menuRowSlots = {
  row: 'flex-row items-center gap-3 overflow-hidden rounded-[14px] border-2 p-2',
  thumbnail: 'h-[50px] w-[50px] overflow-hidden rounded-[13px]',
  thumbnailImage: '',
  rowText: 'flex-1 gap-0.5',
  checkmark: 'h-6 w-6 items-center justify-center',
}

/** Border and glow of the selected row. */
export const selectedFrame = (ring = 'transparent') => ({ borderColor: ring, boxShadow: `0 6px 10px ${atOpacity(ring, 0.3)}` })

/** Not as classes: in browsers the image's own size would override them. */
export const fill = { width: '100%', height: '100%' } as const
