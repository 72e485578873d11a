import { useZuBrand } from '@core/brand/brand'
import { textColourOn } from '@core/ui/iconColourOn'
import { Colours } from '@core/ui/tabs/tabBarColours'
import { toCssRgb } from '@widgets/cssRgb'

/** Adds an opacity, as two hexadecimal digits, to a colour such as "#rgb" or "#rrggbb". Returns other formats unchanged. */
export function withOpacity(colour: string, alpha: string): string {
  const text = colour.trim()
  const digits = /^#[\da-f]{3}$/i.test(text) ? text.replace(/[\da-f]/gi, '$&$&') : text
  return /^#[\da-f]{6}$/i.test(digits) ? `${digits.toUpperCase()}${alpha}` : colour
}

/** Blurs the screen behind the bar and menu cards, so that their text stays readable. Only works in browsers. */
export const backdropBlur = { backdropFilter: 'blur(12px)' } as object

type PlusColours = {
  isPlusMenuOpen: boolean
  navColor: string
  plusButtonColor: string
  plusIconColor: string
  plusIconColorCollapsed?: string
}

const isSame = (one: string, other: string) => one.trim().toUpperCase() === other.trim().toUpperCase()

/**
 * Returns the brand's icon colour for the open or closed menu. If a brand has none for the closed menu, returns the colour of the open
 * button or, if the bar has the same colour, the icon colour for the open menu.
 */
export function resolveFloatingPlusIconColor(colours: PlusColours): string {
  const { isPlusMenuOpen, navColor, plusButtonColor, plusIconColor, plusIconColorCollapsed } = colours
  if (isPlusMenuOpen) return plusIconColor
  return plusIconColorCollapsed ?? (isSame(plusButtonColor, navColor) ? plusIconColor : plusButtonColor)
}

/** The visible colour of a foreground with an opacity from 0 to 1. */
function blend(foreground: string, surface: string, opacity: number): string {
  const background = toCssRgb(surface).split(' ').map(Number)
  const channels = toCssRgb(foreground)
    .split(' ')
    .map((channel, index) => Math.round(Number(channel) * opacity + (background[index] ?? 0) * (1 - opacity)))
  return `rgb(${channels.join(', ')})`
}

/** Returns the most faded version of the colour that is still readable on this surface: at 70, 80, 90 or 100 % opacity. */
const fadedForeground = (foreground: string, surface: string) =>
  textColourOn(surface, ...[0.7, 0.8, 0.9].map((opacity) => blend(foreground, surface, opacity)), foreground)

export function useFloatingBarColours() {
  const { componentColours = {}, baseColours } = useZuBrand()
  const nav = componentColours.colourNav ?? baseColours.default?.primary ?? Colours.colourNav
  const accent = componentColours.colourAccent ?? Colours.colourAccent
  const active = textColourOn(nav, componentColours.colourActiveTab ?? '#FFFFFF')
  const inactive = textColourOn(nav, componentColours.colourTabInActive ?? Colours.colourTabInActive)
  const plusButton = componentColours.colourPlusButton ?? accent
  const inactiveTab = fadedForeground(inactive, nav)
  const navOverWhite = blend(nav, '#FFFFFF', 0.92)
  return {
    nav,
    /** background of the bar and menu cards; slightly transparent (92 %, "EB") if their text is still readable then */
    surface: textColourOn(navOverWhite, inactiveTab) === inactiveTab ? withOpacity(nav, 'EB') : nav,
    border: componentColours.colourNavBorder ?? 'rgba(255, 255, 255, 0.12)',
    accent,
    active,
    /** text and icons in the cards of the plus menu */
    inactive,
    /** tabs that are not selected */
    inactiveTab,
    plusButton,
    plusIcon: componentColours.colourPlusIcon ?? nav,
    plusButtonCollapsed: componentColours.colourPlusButtonCollapsed ?? nav,
    plusIconCollapsed: componentColours.colourPlusIconCollapsed,
    plusButtonOpenBorder: componentColours.colourPlusButtonExpandedBorder,
  }
}
