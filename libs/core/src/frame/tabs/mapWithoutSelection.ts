import type { TabRoutes } from '@core/ui/navigation/routes'

/** Params for the Map tab that open the map without the point and category that it showed last. */
export const mapWithoutSelection: TabRoutes['Map'] = { screen: 'MapScreen', params: { poiId: undefined, category: undefined }, pop: true }
