/** `drawing` is a path that `sendImage` can render, without its extension: "icons/wheel" or "scenes/cindora/wheel". */
export const contentImages = (type: 'MAIN' | 'ICON', drawing: string) => [{ type, src: `/${drawing}.${type === 'ICON' ? 'png' : 'jpg'}` }]
