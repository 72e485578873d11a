/** `drawing` is the path of a file in art/, without its extension. */
export const contentImages = (type: 'MAIN' | 'ICON', drawing: string) => [{ type, src: `/${drawing}.${type === 'ICON' ? 'png' : 'jpg'}` }]
