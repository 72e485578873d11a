import { atOpacity } from '@core/brand/colours'

/** What all rows of the venue menu share. */
export const menuRowSlots = {
  row: 'flex-row items-center gap-3 overflow-hidden rounded-[14px] border-2 p-2',
  thumbnail: 'h-[50px] w-[50px] overflow-hidden rounded-[13px]',
  thumbnailImage: '',
  rowText: 'flex-1 gap-0.5',
  checkmark: 'h-6 w-6 items-center justify-center',
}

/** The ring and the glow of the row that the guest is in. */
export const selectedFrame = (ring = 'transparent') => ({ borderColor: ring, boxShadow: `0 6px 10px ${atOpacity(ring, 0.3)}` })

/** Not as classes: a browser takes a picture's own size before those. */
export const fill = { width: '100%', height: '100%' } as const
