/** The colours in which a venue shows its webcams. */
export type WebcamTheme = { headerBg: string; headerText: string; cardBg: string; poiNameColor: string }

export const defaultWebcamTheme: WebcamTheme = { headerBg: '#0083BF', headerText: '#fafafa', cardBg: '#efefef', poiNameColor: '#444444' }

const parameters: [name: string, colour: keyof WebcamTheme][] = [
  ['headerbgcolor', 'headerBg'],
  ['headertextcolor', 'headerText'],
  ['listviewbgcolor', 'cardBg'],
  ['listviewcolor', 'poiNameColor'],
]

/** The address of a venue's webcam page brings single colours along; "#" is often left out there. */
export function loadThemeFromUrl(url: string): WebcamTheme {
  const query = readQuery(url)
  const theme = { ...defaultWebcamTheme }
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
