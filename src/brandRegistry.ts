import { createBrandRegistry, lazyTable } from '@core/index'
import { baseBrand } from './baseBrand'
import { buildZanoVenueBrand } from './buildZanoVenueBrand'
import { venuePackages } from './venuePackages'

const brands = venuePackages.flatMap(({ venue, brand }) => (brand ? [[venue.brandId, () => buildZanoVenueBrand(brand())]] : []))

/** Builds a venue's brand on first use, because the first screen needs none of them. */
export const brandRegistry = createBrandRegistry({ brands: lazyTable(Object.fromEntries(brands)), baseBrand })
