import type { EventColours } from '../look/eventColours'
import type { EventTextStyles } from '../look/eventTextStyles'
import type { EventListLabels } from './eventListLabels'

/** The common props of all sheets of the list. */
export type SheetProps = {
  visible: boolean
  colours: EventColours
  textStyles: EventTextStyles
  labels: EventListLabels
  onClose: () => void
}
