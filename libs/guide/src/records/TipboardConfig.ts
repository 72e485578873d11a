/** A label of the places' attributes that guests filter by a number. */
export type NumericAxisConfig = { label: string; displayLabel?: string; min?: number; max: number; unit?: string; parser?: string }

export type FilterConfig = {
  /** "configured" offers only what `include` names */
  show?: 'all' | 'none' | 'configured'
  include?: string[]
  exclude?: string[]
  numeric?: NumericAxisConfig[]
  boolean?: string[]
  /** what an attribute's label is called in the filter */
  labels?: Record<string, string>
  /** labels that stand first */
  order?: string[]
}

/** Up to `max` minutes, or from the interval before it up to any wait. */
export type WaitTimeColorInterval = { max?: number; color: string; textColor?: string }

export type WaitTimesVisibility = 'never' | 'always' | 'in-venue'

/** How a venue wants its guide. */
export type TipboardConfig = {
  categoryIds?: string[]
  /** "displayCategories.label", "mountainArea", or "attributes." and a label; without it the list is one piece */
  groupBy?: string
  /** a text, or one for each language */
  headerTitle?: string | Record<string, string>
  filters?: FilterConfig
  features?: {
    waitTimes?: { visibility?: WaitTimesVisibility; colorIntervals?: WaitTimeColorInterval[] }
    showVenueMap?: boolean
  }
}

/** Where the guest is, as far as it matters for waits and distances. */
export type PoiVenueMode = 'in-venue' | 'out-venue' | 'unknown'
