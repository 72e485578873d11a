// The types of members are explained at `Kind` in clients/runtime/records.ts.

export const images = {
  ImageCollectionResponse: { images: 'ImageResource[]' },
  ImageResource: {
    crop: 'json',
    height: 'json',
    key: 'json',
    resolution: ['MDPI', 'HDPI', 'XHDPI', 'XXHDPI', 'XXXHDPI', 'ALL'],
    src: 'json',
    type: 'json',
    width: 'json',
  },
  Image: { height: 'json', resolution: 'json', src: 'json', width: 'json' },
} as const
