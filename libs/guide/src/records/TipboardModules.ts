/** "activities" is the page with today's conditions. */
export type ModuleKey = 'map' | 'activities' | 'webcams' | 'events'

/** Another part of the venue that the guide links to. */
export type ModuleLink = {
  /**
   * Not used if the host has a callback for the module. "{venueId}" is replaced by the id. "{poiId}" is too, but only in
   * `getResolvedModuleUrl`, for hosts: it is empty in links that the guide opens.
   */
  url?: string
  label?: string
  /** the guide ignores this; for hosts that are web pages and open the link themselves, with `openModuleUrl` */
  target?: '_self' | '_blank'
  /** id or label of a category whose chip opens the module, instead of the menu */
  launchFromCategory?: string
}

export type TipboardModules = { [key in ModuleKey]?: ModuleLink }
