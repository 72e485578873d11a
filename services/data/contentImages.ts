/** A drawing of art/, by its path on the image service. */
export const contentImages = (type: 'MAIN' | 'ICON', drawing: string) => [{ type, src: `/${drawing}.${type === 'ICON' ? 'png' : 'jpg'}` }]
