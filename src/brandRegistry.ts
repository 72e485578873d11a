import { createBrandRegistry, lazyTable } from '@core/index'
import { baseBrand } from './baseBrand'
import { buildZanoVenueBrand } from './buildZanoVenueBrand'
import { venuePackages } from './venuePackages'

const brands = venuePackages.flatMap(({ venue, brand }) => (brand ? [[venue.brandId, () => buildZanoVenueBrand(brand())]] : []))

/** A venue's brand is built when it is first worn: the first screen needs none. */
export const brandRegistry = createBrandRegistry({ brands: lazyTable(Object.fromEntries(brands)), baseBrand })
