export type PageColours = { canvas: string; ink: string; main: string }

/** Page colours by venue. Pages that open inside the app match the venue's brand. */
export const pageColours: { [venueId: string]: PageColours } = {
  ZANO_CR: { canvas: '#FFFFFF', ink: '#052C77', main: '#052C77' },
  ZANO_CR_SD: { canvas: '#020202', ink: '#FFFFFF', main: '#FF0020' },
  ZANO_MV: { canvas: '#F5F5F7', ink: '#0055A3', main: '#0055A3' },
  ZANO_MV_WL: { canvas: '#041944', ink: '#FFFFFF', main: '#FF7C3F' },
  ZANO_AQ: { canvas: '#F5F5F7', ink: '#001722', main: '#1A49BB' },
  ZANO_OB: { canvas: '#F3F0E9', ink: '#4E4D47', main: '#4e4d47' },
  ZANO_KRB: { canvas: '#F9F9F8', ink: '#001722', main: '#0A596D' },
}
