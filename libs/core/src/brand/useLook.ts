import { useZuBrand } from './brand'
import { type ColourKey, type ComponentColourTable, processColour, type ResolvedColours } from './colours'
import { useZuActivePalette } from './palettes'
import type { ThemeName } from './theme'
import type { ComponentVariants } from './variants'
import { useResolvedColours, useZuBaseBrandPalette, useZuVenueBrandPalette } from './venueBrand'

type PartialColourTable<Name extends string> = { default: Partial<Record<Name, ColourKey>> } & Record<
  ThemeName,
  Partial<Record<Name, ColourKey>>
>

/** Style props of a component that brands may restyle. */
export type LookProps<Table extends ComponentColourTable, Variants extends ComponentVariants> = {
  /** the brand's colours, merged with the component's own */
  zuColour?: PartialColourTable<keyof Table['default'] & string>
  /** the brand's classes, which replace the component's own */
  zuStyle?: Variants
  /** added classes, by element */
  classNames?: Parameters<Variants>[0]
  /** added to the root element, which is the first one in `createVariants` */
  className?: string
}

type PaletteSource = { brand?: 'active' | 'base'; venue?: string }

/** Returns the palette of the active brand, of the base brand or of one venue. */
function usePalette({ brand = 'active', venue }: PaletteSource) {
  const active = useZuActivePalette()
  const base = useZuBaseBrandPalette()
  const ofVenue = useZuVenueBrandPalette(venue)
  if (venue !== undefined) return ofVenue
  return brand === 'base' ? base : active
}

/** Returns a component's colours for the active theme, and a function for each of its elements that returns the classes. */
export function useLook<Table extends ComponentColourTable, Variants extends ComponentVariants>(
  { zuColour, zuStyle, classNames, className }: LookProps<Table, Variants>,
  colours: Table,
  variants: Variants,
  paletteSource: PaletteSource = {},
) {
  const palette = usePalette(paletteSource)
  const defaults = useResolvedColours<string>(palette, colours)
  const overrides = useResolvedColours<string>(palette, (zuColour ?? colours) as ComponentColourTable)
  const classes = (zuStyle ?? variants)(classNames)
  const [root = ''] = Object.keys(classes)
  const withClassName = className ? { ...classes, [root]: (extra?: string) => classes[root]?.(`${extra ?? ''} ${className}`) } : classes
  return {
    colours: (zuColour ? { ...defaults, ...overrides } : defaults) as ResolvedColours<keyof Table['default'] & string>,
    classes: withClassName as ReturnType<Variants>,
  }
}

/**
 * Returns the first colour that is defined. Accepts the brand's colour names ("colourNav"), roles of the palette ("primary") and literal
 * colours.
 */
export function useFirstColour(...chain: (string | undefined)[]): string | undefined {
  const { componentColours = {} } = useZuBrand()
  const palette = useZuActivePalette()
  for (const link of chain) {
    const colour = link?.startsWith('colour') ? componentColours[link] : link && processColour(palette, link)
    if (colour) return colour
  }
  return undefined
}
