/** The colours of a venue's map and of everything on it. */
export type MapColours = {
  ground: string
  hill: string
  way: string
  wayEdge: string
  water: string
  shore: string
  trees: [string, string]
  /** for buildings and rides, main colour first */
  accents: [string, string]
  wall: string
  outline: string
  /** only for event venues, whose map shows the park at night with lamps along the paths */
  lamp?: string
  /** the selected pin and the main button of its card */
  pin: string
  /** the icon or text on these two */
  pinIcon: string
  /** the dotted walking route */
  dots: string
  /** the guest's position */
  guest: string
}

export const mapColours: Record<string, MapColours> = {
  ZANO_CR: {
    ground: '#CBD9F8',
    hill: '#E2EAFC',
    way: '#FFF4D3',
    wayEdge: '#EBD591',
    water: '#7EA2EE',
    shore: '#A6BEF5',
    trees: ['#0A2E80', '#2F5CCC'],
    accents: ['#FFC202', '#FF8A3D'],
    wall: '#FFFFFF',
    outline: '#031C4E',
    pin: '#052C77',
    pinIcon: '#FFFFFF',
    dots: '#052C77',
    guest: '#2F5CCC',
  },
  ZANO_CR_SD: {
    ground: '#1B0709',
    hill: '#250A0D',
    way: '#45181D',
    wayEdge: '#5E2329',
    water: '#3D0812',
    shore: '#5C0F1C',
    trees: ['#36121A', '#4A1A22'],
    accents: ['#B3202C', '#FFB27A'],
    wall: '#E2B895',
    outline: '#6B2A30',
    lamp: '#FFB27A',
    pin: '#FF001B',
    pinIcon: '#FFFFFF',
    dots: '#FFFFFF',
    guest: '#FF001B',
  },
  ZANO_MV: {
    ground: '#D6ECF4',
    hill: '#E9F5F8',
    way: '#FFFAEB',
    wayEdge: '#E3D5A9',
    water: '#5BA9F2',
    shore: '#9ACBF6',
    trees: ['#2D7F86', '#58A79E'],
    accents: ['#FF7A59', '#FFC94D'],
    wall: '#FFFFFF',
    outline: '#00386B',
    pin: '#0055A3',
    pinIcon: '#FFFFFF',
    dots: '#0055A3',
    guest: '#3594F2',
  },
  ZANO_MV_WL: {
    ground: '#0A1F4D',
    hill: '#0E275E',
    way: '#2D4384',
    wayEdge: '#40589F',
    water: '#103E92',
    shore: '#2456AE',
    trees: ['#163772', '#20488B'],
    accents: ['#FF9A6B', '#FFD280'],
    wall: '#F5DCC8',
    outline: '#5C76BD',
    lamp: '#FFD280',
    pin: '#FF9A6B',
    pinIcon: '#041944',
    dots: '#FFD280',
    guest: '#3594F2',
  },
  ZANO_AQ: {
    ground: '#FBEACB',
    hill: '#FFF4DF',
    way: '#FFFFFF',
    wayEdge: '#EBCB92',
    water: '#37B4EE',
    shore: '#96DDF7',
    trees: ['#1E8F7E', '#46B79C'],
    accents: ['#FF366C', '#0099FE'],
    wall: '#FFFFFF',
    outline: '#0B2A6B',
    pin: '#1A49BB',
    pinIcon: '#FFFFFF',
    dots: '#1A49BB',
    guest: '#0099FE',
  },
  ZANO_OB: {
    ground: '#DFD9B4',
    hill: '#EBE5C8',
    way: '#FBF5E4',
    wayEdge: '#CDBF92',
    water: '#8DB7AC',
    shore: '#B9D3C6',
    trees: ['#5E6046', '#8A8E67'],
    accents: ['#FFB401', '#AA7034'],
    wall: '#FFFDF7',
    outline: '#37372F',
    pin: '#4E4D47',
    pinIcon: '#FFFFFF',
    dots: '#4E4D47',
    guest: '#2F7DC9',
  },
  ZANO_KRB: {
    ground: '#FBE3B4',
    hill: '#FDEDCB',
    way: '#FFFBF0',
    wayEdge: '#E8C27A',
    water: '#4FA9B4',
    shore: '#9BD0D2',
    trees: ['#0F6B7A', '#3D97A0'],
    accents: ['#B4432F', '#DC9E32'],
    wall: '#FFFFFF',
    outline: '#083F4E',
    pin: '#0A596D',
    pinIcon: '#FFFFFF',
    dots: '#0A596D',
    guest: '#187E8C',
  },
}
