// The library's public door: what a customer's app may use of it.
// First of all the default brand: brands built from it take over its components.

export type { Brand, BrandRegistry } from './brand/brand'
export { createBrandRegistry } from './brand/brand'
export { buildBrand } from './brand/buildBrand'
export type { BaseColourPalette } from './brand/palettes'
export { defaultBrand } from './frame/defaultBrand'
export { ExperienceApp } from './frame/ExperienceApp'
export type { AppConfig } from './state/app'
export { TicketingSystem } from './state/ticketingSystem'
export type { VenueDescriptor } from './state/venueSelection'
