const invalidHex = /^#(?!([\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$)/i

/** Returns white if the venue's colour is missing, transparent or an invalid hex code. */
export const resolveModalBg = (colour: string): string =>
  !colour.trim() || colour === 'transparent' || colour === 'rgba(0,0,0,0)' || invalidHex.test(colour) ? '#ffffff' : colour
