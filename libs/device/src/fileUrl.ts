/** Converts a path to a file URL: "/a b" becomes "file:///a%20b". */
export const fileUrl = (path: string) => `file://${encodeURI(path).replace(/[?#]/g, encodeURIComponent)}`

/** Converts the URL of a file to its path. The "blob:" URLs of the browser version have the path after the "#". */
export const plainPath = (url: string) => decodeURIComponent(url.replace(/^(file:\/\/|blob:[^#]*#)/, ''))

/** Appends the extension if it has only letters and digits: it often comes from a remote URL, and could lead to another folder. */
export const withExtension = (name: string, extension = '') => (/^[a-z\d]+$/i.test(extension) ? `${name}.${extension}` : name)
