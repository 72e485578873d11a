export type ModuleKey = 'map' | 'activities' | 'webcams' | 'events'

/** Another part of the venue that the guide leads to. */
export type ModuleLink = {
  /** "{venueId}" and "{poiId}" stand for the two ids */
  url?: string
  label?: string
  target?: '_self' | '_blank'
  /** id or label of the category whose chip leads there, in place of the menu */
  launchFromCategory?: string
}

export type TipboardModules = { [key in ModuleKey]?: ModuleLink }
