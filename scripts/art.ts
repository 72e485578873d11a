import { join } from 'node:path'
import sharp from 'sharp'

// The pictures that a build needs as pixels, drawn from art/. Run `npm run art` after a change there, and commit both.
const pictures: [drawing: string, picture: string, width: number][] = [
  ['app/icon.svg', 'assets/app/icon.png', 1024],
  ['app/icon-foreground.svg', 'assets/app/icon-foreground.png', 1024],
  ['app/icon-mono.svg', 'assets/app/icon-mono.png', 1024],
  ['app/notification.svg', 'assets/app/notification.png', 96],
  ['app/hero.svg', 'libs/core/assets/venue-hero-default.webp', 1170],
  ['app/profile.svg', 'libs/core/assets/profile-hero-default.webp', 1170],
  ['app/logo.svg', 'libs/core/assets/splash-icon.webp', 400],
  ['app/map-venue.svg', 'libs/core/assets/map_view_webmaps.webp', 600],
  ['app/map-trails.svg', 'libs/core/assets/map_view_trail_maps_pdf.webp', 600],
  ['app/map-3d.svg', 'libs/core/assets/map_view_3d.webp', 600],
  ['app/map-tracking.svg', 'libs/core/assets/map_view_sk.webp', 600],
]

const root = join(__dirname, '..')

async function draw() {
  for (const [drawing, picture, width] of pictures) {
    await sharp(join(root, 'art', drawing), { density: 600 })
      .resize({ width })
      .toFile(join(root, picture))
  }
}

draw()
