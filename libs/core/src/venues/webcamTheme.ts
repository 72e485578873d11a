/** The colours in which a venue shows its webcams. */
export type WebcamTheme = { headerBg: string; headerText: string; cardBg: string; poiNameColor: string }

export const defaultWebcamTheme: WebcamTheme = { headerBg: '#0083BF', headerText: '#fafafa', cardBg: '#efefef', poiNameColor: '#444444' }

/** The looks that the addresses of the venues' webcam pages name. */
const themes: Record<string, WebcamTheme> = {
  default: defaultWebcamTheme,
  cindora: { headerBg: '#052C77', headerText: '#FFFFFF', cardBg: '#FFFFFF', poiNameColor: '#052C77' },
  marivel: { headerBg: '#0055A3', headerText: '#FFFFFF', cardBg: '#FFFFFF', poiNameColor: '#0055A3' },
  aquenza: { headerBg: '#1A49BB', headerText: '#FFFFFF', cardBg: '#FFFFFF', poiNameColor: '#1A49BB' },
  ombrey: { headerBg: '#4B4A45', headerText: '#FFFFFF', cardBg: '#FFFFFF', poiNameColor: '#4B4A45' },
  korrabin: { headerBg: '#0A596D', headerText: '#FFFFFF', cardBg: '#FFFFFF', poiNameColor: '#0A596D' },
}

/** The default one for a name that is not known. */
export const loadThemeByName = (name = ''): WebcamTheme => {
  const known = [name, name.toLowerCase()].find((key) => Object.hasOwn(themes, key)) ?? 'default'
  return { ...defaultWebcamTheme, ...themes[known] }
}

const parameters: [name: string, colour: keyof WebcamTheme][] = [
  ['headerbgcolor', 'headerBg'],
  ['headertextcolor', 'headerText'],
  ['listviewbgcolor', 'cardBg'],
  ['listviewcolor', 'poiNameColor'],
]

/** The address of a venue's webcam page names a theme, and brings single colours along; "#" is often left out there. */
export function loadThemeFromUrl(url: string): WebcamTheme {
  const query = readQuery(url)
  const theme = loadThemeByName(query.get('theme') || query.get('configFile'))
  for (const [name, colour] of parameters) theme[colour] = query.get(name)?.replace(/^([\da-f]{3}|[\da-f]{6})$/i, '#$1') || theme[colour]
  return theme
}

function readQuery(url: string): Map<string, string> {
  const query = new Map<string, string>()
  try {
    for (const pair of url.split('?')[1]?.split('&') ?? []) {
      const [name = '', value = ''] = pair.split('=').map((text) => decodeURIComponent(text))
      query.set(name, value)
    }
  } catch {
    // what comes after a broken pair is not read
  }
  return query
}
