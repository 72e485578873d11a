import { body1, body2, button, caption, h2, h3, h4, h4Semibold, h5, overline, subtitle1, subtitle2 } from './typeScale'

/** Where a text stands decides the size of its title, its running text and its small print. */
type Surface = { title: string; text: string; small: string }

export const page: Surface = { title: h3, text: body1, small: body2 }
export const card: Surface = { title: h4, text: body2, small: body2 }
export const row: Surface = { title: h5, text: body2, small: caption }
export const onboarding: Surface = { ...page, title: h2 }

/** What lies under a text decides its colours. */
export type Ground = {
  /** titles, values, rows */
  title: string
  body: string
  error: string
  /** on the buttons, chips and tags that lie on this ground */
  fill: string
}

const plain = (colour: string): Ground => ({ title: colour, body: colour, error: colour, fill: colour })

export const canvas: Ground = { title: 'text-textPrimary', body: 'text-textSecondary', error: 'text-error', fill: 'text-canvas' }
export const filled = plain('text-canvas')
export const picture: Ground = { ...plain('text-white'), body: 'text-white/70' }
/** White, as a ticket is, also where a dark palette turns the canvas. */
export const paper: Ground = { title: 'text-g0', body: 'text-g2', error: 'text-error', fill: 'text-canvas' }
export const inBlack = plain('text-black')
export const inWhite = plain('text-white')

/** Step and ink by the element's name, without a "Text" at its end. The first line that fits wins. */
const rules: [name: RegExp, step: string, ink: keyof Ground][] = [
  [/^fieldError$/, subtitle2, 'error'],
  [/error/i, 'text', 'error'],
  [/^checkmark$/, h4, 'fill'],
  [/(chevron|symbol|^price|^openStatus|^totalStatus)$/i, h4, 'title'],
  [/(chip|browseTab)Active$/i, body2, 'fill'],
  [/(chip|browseTab)Inactive$/i, body2, 'title'],
  [/tabActive$/, body1, 'fill'],
  [/tabInactive$/, body1, 'title'],
  [/^(cancel|actionLabel|(outlined|secondary|extra|retake)Button)/, button, 'title'],
  [/(button|cta|^saveLabel)$/i, button, 'fill'],
  [/(tag|pill|badge)$/i, subtitle2, 'fill'],
  [/(count|^countLabel|date|time|day|meridiem|validity)$/i, subtitle2, 'body'],
  [/^(sectionLabel|separator|header|distance.*)$/, overline, 'body'],
  [/^(caption|(field|box|part|detail|status|guest|result|blocked|countdown)Label)$/, caption, 'body'],
  [/(sub|subtext|subtitle|disclaimer|^hint|^version|^rowDetail)$/i, 'small', 'body'],
  [/(value|name|^orderId|label|item|^avatarGroupTitle|action|^menu|^info)$/i, subtitle1, 'title'],
  [/^(title|main)$/, 'title', 'title'],
  [/^(empty|noInternet|unavailable)Title$/, h4Semibold, 'title'],
  [/title|heading|^screenName/i, h5, 'title'],
  [/./, 'text', 'body'],
]

function styleOf(element: string, surface: Surface, ground: Ground) {
  const name = element.replace(/Text$/, '')
  const [, step, ink] = rules.find(([pattern]) => pattern.test(name)) as (typeof rules)[number]
  return `${surface[step as keyof Surface] ?? step} ${ground[ink]}`
}

/** The class strings of some elements, named with blanks between them. `extra` classes go to each. */
export const styles = (surface: Surface, ground: Ground, elements: string, extra = '') =>
  Object.fromEntries(elements.split(' ').map((element) => [element, `${styleOf(element, surface, ground)} ${extra}`.trim()]))
