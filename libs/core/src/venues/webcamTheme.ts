import { ensureHash } from '@events/look/colourText'

export { ensureHash, isHex, validateColor } from '@events/look/colourText'

/** Colours of a venue's webcam screens. */
export type WebcamTheme = { headerBg: string; headerText: string; cardBg: string; poiNameColor: string }

export const defaultWebcamTheme: WebcamTheme = { headerBg: '#0083BF', headerText: '#fafafa', cardBg: '#efefef', poiNameColor: '#444444' }

/** Themes by the name that the URLs of the venues' webcam pages contain. */
const themes: Record<string, WebcamTheme> = {
  default: defaultWebcamTheme,
  cindora: { headerBg: '#052C77', headerText: '#FFFFFF', cardBg: '#FFFFFF', poiNameColor: '#052C77' },
  marivel: { headerBg: '#0055A3', headerText: '#FFFFFF', cardBg: '#FFFFFF', poiNameColor: '#0055A3' },
  aquenza: { headerBg: '#1A49BB', headerText: '#FFFFFF', cardBg: '#FFFFFF', poiNameColor: '#1A49BB' },
  ombrey: { headerBg: '#4B4A45', headerText: '#FFFFFF', cardBg: '#FFFFFF', poiNameColor: '#4B4A45' },
  korrabin: { headerBg: '#0A596D', headerText: '#FFFFFF', cardBg: '#FFFFFF', poiNameColor: '#0A596D' },
}

const parameters = {
  headerbgcolor: 'headerBg',
  headertextcolor: 'headerText',
  listviewbgcolor: 'cardBg',
  listviewcolor: 'poiNameColor',
} as const

type Parameter = keyof typeof parameters

/** Returns the theme with this name, or the default theme if the name is unknown. `overrides` replaces single colours. */
export function loadThemeByName(name = '', overrides: Partial<Record<Parameter, string>> = {}): WebcamTheme {
  const known = [name, name.toLowerCase()].find((key) => Object.hasOwn(themes, key)) ?? 'default'
  const theme = { ...defaultWebcamTheme, ...themes[known] }
  for (const parameter of Object.keys(parameters) as Parameter[]) {
    const colour = overrides[parameter]
    // venues often leave "#" out
    if (colour) theme[parameters[parameter]] = ensureHash(colour)
  }
  return theme
}

/** Reads the theme's name and single colours from the URL of a venue's webcam page. */
export function loadThemeFromUrl(url: string): WebcamTheme {
  const query = readQuery(url)
  return loadThemeByName(query.theme || query.configFile, query)
}

function readQuery(url: string): Record<string, string> {
  const query: Record<string, string> = {}
  try {
    for (const pair of url.split('?')[1]?.split('&') ?? []) {
      const [name, value] = pair.split('=').map((text) => decodeURIComponent(text))
      if (name && value !== undefined) query[name] = value
    }
  } catch {
    // ignore everything after an invalid pair
  }
  return query
}
