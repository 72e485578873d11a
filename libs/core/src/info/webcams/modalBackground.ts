const broken = /^#(?!([\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$)/i

/** A sheet needs a ground that can be seen: white where a venue gives none. */
export const resolveModalBg = (colour: string): string =>
  !colour.trim() || colour === 'transparent' || colour === 'rgba(0,0,0,0)' || broken.test(colour) ? '#ffffff' : colour
