/** Lets guests limit the attribute `label` to a number from `min` (default 0) to `max`. `parser` has no effect. */
export type NumericAxisConfig = { label: string; displayLabel?: string; min?: number; max: number; unit?: string; parser?: string }

export type FilterConfig = {
  /** "all" (the default) offers all labels except those in `exclude`, "configured" those in `include`, or the same as "all" without it */
  show?: 'all' | 'none' | 'configured'
  include?: string[]
  exclude?: string[]
  numeric?: NumericAxisConfig[]
  /** labels of attributes with a switch, which keeps the places that have the attribute */
  boolean?: string[]
  /** titles of filters, by the label of the attribute */
  labels?: Record<string, string>
  /** labels that come first */
  order?: string[]
}

/** The colours for waits of up to `max` minutes (for all without it). The first interval that includes a wait applies, or the last one. */
export type WaitTimeColorInterval = { max?: number; color: string; textColor?: string }

export type WaitTimesVisibility = 'never' | 'always' | 'in-venue'

/** The venue's settings for its guide. */
export type TipboardConfig = {
  /** limits the guide to places in these categories */
  categoryIds?: string[]
  /** "displayCategories.label", "mountainArea", or "attributes." and a label; without it, the list has no groups */
  groupBy?: string
  /** a text, or one per language */
  headerTitle?: string | Record<string, string>
  filters?: FilterConfig
  features?: {
    waitTimes?: { visibility?: WaitTimesVisibility; colorIntervals?: WaitTimeColorInterval[] }
    /** false hides the button for the map or the walking route in the popup of a place */
    showVenueMap?: boolean
  }
}

/** Whether the guest is in the venue. Only then does the guide show distances and, by default, wait times. */
export type PoiVenueMode = 'in-venue' | 'out-venue' | 'unknown'
