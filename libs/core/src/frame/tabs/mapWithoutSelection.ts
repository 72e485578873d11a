import type { TabRoutes } from '@core/ui/navigation/routes'

/** Opens the map, and clears the point and category that it showed last. */
export const mapWithoutSelection: TabRoutes['Map'] = { screen: 'MapScreen', params: { poiId: undefined, category: undefined }, pop: true }
