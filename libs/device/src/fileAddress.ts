/** "/a b" gives "file:///a%20b". */
export const fileAddress = (path: string) => `file://${encodeURI(path).replace(/[?#]/g, encodeURIComponent)}`

/** The way back; a browser's address has the path behind the "#". */
export const plainPath = (address: string) => decodeURIComponent(address.replace(/^(file:\/\/|blob:[^#]*#)/, ''))

/** The extension often comes out of a foreign address, so one that could lead into another folder is left out. */
export const withExtension = (name: string, extension = '') => (/^[a-z\d]+$/i.test(extension) ? `${name}.${extension}` : name)
