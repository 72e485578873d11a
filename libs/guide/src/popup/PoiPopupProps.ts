import type { PoiColours } from '../look/PoiColours'
import type { PoiTextStyles } from '../look/PoiTextStyles'
import type { PoiVenueMode, WaitTimesVisibility } from '../records/TipboardConfig'
import type { TipboardModules } from '../records/TipboardModules'
import type { TipboardCta, TipboardPoi, TipboardTandriAction } from '../records/TipboardPoi'
import type { PoiEventsForPoi } from '../shows/getEventsForPoi'
import type { PoiStatus } from '../status/resolvePoiStatus'

type PlanKind = 'poi' | 'event'

export type GuestPlan = {
  isInPlan: (kind: PlanKind, id: string) => boolean
  onAddToPlan?: (kind: PlanKind, id: string) => void
  onRemoveFromPlan?: (kind: PlanKind, id: string) => void
}

export type PoiPopupProps = {
  /** Null while no place is selected. A popup that is closing keeps the last one. */
  poi?: TipboardPoi | null
  /** the events of today, from `getEventsForPoi` */
  events?: PoiEventsForPoi[]
  status?: PoiStatus | null
  colours: PoiColours
  text?: PoiTextStyles
  tips?: string[]
  plan?: GuestPlan
  /** whether there is a button for the map or, in the venue, for the walking route (default false) */
  showVenueMap?: boolean
  visible: boolean
  distanceMetres?: number | null
  venueMode?: PoiVenueMode
  waitTimesVisibility?: WaitTimesVisibility
  modules?: TipboardModules
  venueId?: string

  onClose: () => void
  onOpenEvent?: (eventId: string) => void
  /** shows this place on the map */
  onViewOnMap?: () => void
  onWalkingRoutePress?: () => void
  onCtaPress?: (cta: TipboardCta, poi: TipboardPoi) => void
  /** without it, the virtual queue has no buttons */
  onTandriCta?: (action: TipboardTandriAction, poi: TipboardPoi) => void
  // called by the chips of categories that open a module (see `launchFromCategory`)
  onOpenVenueMap?: () => void
  onOpenEventsList?: () => void
  onOpenActivities?: () => void
  onOpenWebcams?: () => void
}
