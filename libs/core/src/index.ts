// The library's public door: what a customer's app may use of it.
export type { Brand, BrandRegistry } from './brand/brand'
export { createBrandRegistry } from './brand/brand'
export type { BaseColourPalette } from './brand/palettes'
export { ExperienceApp } from './frame/ExperienceApp'
export type { AppConfig } from './state/app'
export { TicketingSystem } from './state/ticketingSystem'
export type { VenueDescriptor } from './state/venueSelection'
