export type ModuleKey = 'map' | 'activities' | 'webcams' | 'events'

/** Another part of the venue that the guide links to. */
export type ModuleLink = {
  /** "{venueId}" and "{poiId}" are replaced by the ids */
  url?: string
  label?: string
  /** the guide ignores this and opens all links outside the app; hosts can pass it to `openModuleUrl` */
  target?: '_self' | '_blank'
  /** id or label of a category whose chip opens the module, instead of the menu */
  launchFromCategory?: string
}

export type TipboardModules = { [key in ModuleKey]?: ModuleLink }
