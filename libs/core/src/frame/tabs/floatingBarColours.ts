import { useZuBrand } from '@core/brand/brand'
import { Colours } from '@core/ui/tabs/tabBarColours'

/** The colour with another opacity, in two hexadecimal digits. Only a plain "#rgb" or "#rrggbb" can take one. */
export function withOpacity(colour: string, alpha: string): string {
  const text = colour.trim()
  const digits = /^#[\da-f]{3}$/i.test(text) ? text.replace(/[\da-f]/gi, '$&$&') : text
  return /^#[\da-f]{6}$/i.test(digits) ? `${digits.toUpperCase()}${alpha}` : colour
}

/** What lies underneath must not mix with the texts on the bar and on menu cards. Phones leave it out. */
export const frosted = { backdropFilter: 'blur(12px)' } as object

type PlusColours = {
  isPlusMenuOpen: boolean
  navColor: string
  plusButtonColor: string
  plusIconColor: string
  plusIconColorCollapsed?: string
}

const isSame = (one: string, other: string) => one.trim().toUpperCase() === other.trim().toUpperCase()

/** While the menu is closed the plus wears the colour of its ring, unless that would not show on the bar. */
export function resolveFloatingPlusIconColor(colours: PlusColours): string {
  const { isPlusMenuOpen, navColor, plusButtonColor, plusIconColor, plusIconColorCollapsed } = colours
  if (isPlusMenuOpen) return plusIconColor
  return plusIconColorCollapsed ?? (isSame(plusButtonColor, navColor) ? plusIconColor : plusButtonColor)
}

export function useFloatingBarColours() {
  const { componentColours = {}, baseColours } = useZuBrand()
  const nav = componentColours.colourNav ?? baseColours.default?.primary ?? Colours.colourNav
  const accent = componentColours.colourAccent ?? Colours.colourAccent
  const inactive = componentColours.colourTabInActive ?? Colours.colourTabInActive
  const plusButton = componentColours.colourPlusButton ?? accent
  return {
    nav,
    /** of the bar and of menu cards: a little of the screen shows through */
    ground: withOpacity(nav, 'EB'),
    border: componentColours.colourNavBorder ?? 'rgba(255, 255, 255, 0.12)',
    accent,
    active: componentColours.colourActiveTab ?? '#FFFFFF',
    inactive,
    resting: withOpacity(inactive, 'B3'),
    plusButton,
    plusIcon: componentColours.colourPlusIcon ?? nav,
    plusButtonCollapsed: componentColours.colourPlusButtonCollapsed ?? nav,
    plusIconCollapsed: componentColours.colourPlusIconCollapsed,
    plusButtonOpenBorder: componentColours.colourPlusButtonExpandedBorder,
  }
}
