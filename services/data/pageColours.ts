export type PageColours = { canvas: string; text: string; main: string }

/** Page colours by venue. Pages that open inside the app match the venue's brand. */
export const pageColours: { [venueId: string]: PageColours } = {
  ZANO_CR: { canvas: '#FFFFFF', text: '#052C77', main: '#052C77' },
  ZANO_CR_SD: { canvas: '#020202', text: '#FFFFFF', main: '#FF0020' },
  ZANO_MV: { canvas: '#F5F5F7', text: '#0055A3', main: '#0055A3' },
  ZANO_MV_WL: { canvas: '#041944', text: '#FFFFFF', main: '#FF7C3F' },
  ZANO_AQ: { canvas: '#F5F5F7', text: '#001722', main: '#1A49BB' },
  ZANO_OB: { canvas: '#F3F0E9', text: '#4E4D47', main: '#4e4d47' },
  ZANO_KRB: { canvas: '#F9F9F8', text: '#001722', main: '#0A596D' },
}
