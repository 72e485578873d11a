export type ModuleKey = 'map' | 'activities' | 'webcams' | 'events'

/** Another part of the venue that the guide links to. */
export type ModuleLink = {
  /** "{venueId}" and "{poiId}" are replaced by the ids */
  url?: string
  label?: string
  /** has no effect: all links open outside the app */
  target?: '_self' | '_blank'
  /** id or label of a category whose chip opens the module, instead of the menu */
  launchFromCategory?: string
}

export type TipboardModules = { [key in ModuleKey]?: ModuleLink }
