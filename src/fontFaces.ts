/** A phone build brings the fonts along: app.json names them. */
export function addFontFaces() {}
