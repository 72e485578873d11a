// The types of members are explained at `Kind` in clients/runtime/records.ts.

const image = {
  alt: 'text',
  height: 'number',
  resolution: ['MDPI', 'HDPI', 'XHDPI', 'XXXHDPI', 'SMALL_ICON', 'LARGE_ICON'],
  src: 'text',
  width: 'number',
} as const

/**
 * The two lists of resolutions are not interchangeable: `SMALL_ICON` and `LARGE_ICON` exist only
 * for `Image` and `ImageDto`, `XXHDPI` and `ALL` only for `ImageV2Dto`. The V3 records have a free
 * `type` text instead.
 */
export const images = {
  Image: image,
  ImageDto: image,
  ImageV2Dto: {
    height: 'number',
    key: 'text',
    resolution: ['MDPI', 'HDPI', 'XHDPI', 'XXHDPI', 'XXXHDPI', 'ALL'],
    src: 'text',
    width: 'number',
  },
  ImageV3Dto: { alt: 'text', crop: 'text', height: 'number', src: 'text', type: 'text', width: 'number' },
  SimplifiedImageV3Dto: { crop: 'text', src: 'text', type: 'text' },
} as const
