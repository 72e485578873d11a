import { mkdir } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import sharp from 'sharp'

// Widths in px. A phone's screen is 390 points wide, with three pixels per point.
const screen = 1170
const logo = 600
const thumbnail = 240

// The images that a build needs, rendered from the drawings in art/. After a change to a drawing, run `npm run art` and commit both.
const images: [drawing: string, image: string, width: number][] = [
  ['app/icon.svg', 'assets/app/icon.png', 1024],
  ['app/icon-foreground.svg', 'assets/app/icon-foreground.png', 1024],
  ['app/icon-mono.svg', 'assets/app/icon-mono.png', 1024],
  ['app/notification.svg', 'assets/app/notification.png', 96],
  ['app/logo.svg', 'assets/app/zano.webp', logo],

  ['onboarding/signin.svg', 'libs/core/assets/onboarding/onboarding_signin.webp', screen],
  ['onboarding/name.svg', 'libs/core/assets/onboarding/onboarding_name.webp', screen],
  ['onboarding/avatar.svg', 'libs/core/assets/onboarding/onboarding_avatar.webp', screen],
  ['onboarding/permissions.svg', 'libs/core/assets/onboarding/onboarding_permissions.webp', screen],
  ['onboarding/preferences.svg', 'libs/core/assets/onboarding/onboarding_preferences.webp', screen],
  ['onboarding/final.svg', 'libs/core/assets/onboarding/onboarding_final.webp', screen],

  ['app/hero.svg', 'libs/core/assets/venue-hero-default.webp', screen],
  ['app/profile.svg', 'libs/core/assets/profile-hero-default.webp', screen],
  ['app/logo.svg', 'libs/core/assets/splash-icon.webp', 400],
  ['app/map-venue.svg', 'libs/core/assets/map_view_webmaps.webp', 600],
  ['app/map-trails.svg', 'libs/core/assets/map_view_trail_maps_pdf.webp', 600],
  ['app/map-3d.svg', 'libs/core/assets/map_view_3d.webp', 600],
  ['app/map-tracking.svg', 'libs/core/assets/map_view_sk.webp', 600],

  ['places/cindora/wheel.svg', 'libs/venues/cindora/assets/venue_icon_cr.webp', thumbnail],
  ['venues/cindora/logo.svg', 'libs/venues/cindora/assets/splash-icon.webp', logo],
  ['venues/cindora/home-logo.svg', 'libs/venues/cindora/assets/home_logo.webp', 480],
  // the drawing that its video begins with: with another one, the wheel would jump when the video starts
  ['venues/cindora/hero-summer.svg', 'libs/venues/cindora/assets/hero_carousel_default.webp', screen],
  ['venues/cindora/profile.svg', 'libs/venues/cindora/assets/profile_hero_default.webp', screen],

  ['places/shadrel/lanterns.svg', 'libs/venues/shadrel/assets/venue_icon_sd.webp', thumbnail],
  ['venues/shadrel/logo.svg', 'libs/venues/shadrel/assets/splash-icon.webp', logo],
  ['venues/shadrel/hero.svg', 'libs/venues/shadrel/assets/hero_carousel_default.webp', screen],
  ['venues/shadrel/profile.svg', 'libs/venues/shadrel/assets/profile_hero_default.webp', screen],

  ['places/marivel/balloon.svg', 'libs/venues/marivel/assets/venue_icon_mv.webp', thumbnail],
  ['venues/marivel/logo.svg', 'libs/venues/marivel/assets/splash-icon.webp', logo],
  ['venues/marivel/hero.svg', 'libs/venues/marivel/assets/hero_carousel_default.webp', screen],
  ['venues/marivel/profile.svg', 'libs/venues/marivel/assets/profile_hero_default.webp', screen],

  ['places/whimsel/lanterns.svg', 'libs/venues/whimsel/assets/venue_icon_wl.webp', thumbnail],
  ['venues/whimsel/logo.svg', 'libs/venues/whimsel/assets/splash-icon.webp', logo],
  ['venues/whimsel/logo-open.svg', 'libs/venues/whimsel/assets/profile_logo.webp', logo],
  ['venues/whimsel/hero.svg', 'libs/venues/whimsel/assets/hero_carousel_default.webp', screen],
  ['venues/whimsel/profile.svg', 'libs/venues/whimsel/assets/profile_hero_default.webp', screen],

  ['places/aquenza/slide.svg', 'libs/venues/aquenza/assets/venue_icon_aqz.webp', thumbnail],
  ['venues/aquenza/logo-wide.svg', 'libs/venues/aquenza/assets/splash-icon.webp', logo],
  ['venues/aquenza/hero.svg', 'libs/venues/aquenza/assets/hero_carousel_default.webp', screen],
  ['venues/aquenza/profile.svg', 'libs/venues/aquenza/assets/profile_hero_default.webp', screen],

  ['places/ombrey/trees.svg', 'libs/venues/ombrey/assets/venue_icon_ob.webp', thumbnail],
  ['venues/ombrey/logo.svg', 'libs/venues/ombrey/assets/splash-icon.webp', logo],
  ['venues/ombrey/hero.svg', 'libs/venues/ombrey/assets/hero_carousel_default.webp', screen],
  ['venues/ombrey/profile.svg', 'libs/venues/ombrey/assets/profile_hero_default.webp', screen],

  ['places/korrabin/boat.svg', 'libs/venues/korrabin/assets/venue_icon_krb.webp', thumbnail],
  ['venues/korrabin/logo.svg', 'libs/venues/korrabin/assets/splash-icon.webp', logo],
  ['venues/korrabin/hero.svg', 'libs/venues/korrabin/assets/hero_carousel_default.webp', screen],
  ['venues/korrabin/profile.svg', 'libs/venues/korrabin/assets/profile-hero-default.webp', screen],
]

const root = join(__dirname, '..')

async function renderImages() {
  for (const [drawing, image, width] of images) {
    const file = join(root, image)
    await mkdir(dirname(file), { recursive: true })
    await sharp(join(root, 'art', drawing), { density: 600 })
      .resize({ width })
      .toFile(file)
  }
}

renderImages()
