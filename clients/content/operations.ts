import { appOperations } from './operations/apps'
import { categoryOperations } from './operations/categories'
import { customerOperations } from './operations/customers'
import { eventOperations } from './operations/events'
import { informationOperations } from './operations/information'
import { mapOperations } from './operations/maps'
import { placeOperations } from './operations/places'
import { pointOperations } from './operations/points'
import { venueOperations } from './operations/venues'

export const operations = {
  ...venueOperations,
  ...mapOperations,
  ...pointOperations,
  ...placeOperations,
  ...eventOperations,
  ...categoryOperations,
  ...informationOperations,
  ...appOperations,
  ...customerOperations,
}
