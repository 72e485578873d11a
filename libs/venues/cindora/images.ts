export { default as hero } from './assets/hero_carousel_default.webp'
// also used by the customer's base brand
export { default as profileHero } from './assets/profile_hero_default.webp'
