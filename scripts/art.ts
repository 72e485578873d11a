import { join } from 'node:path'
import sharp from 'sharp'

// The pictures that a build needs as pixels, drawn from art/. Run `npm run art` after a change there, and commit both.
const pictures: [drawing: string, picture: string, width: number][] = [
  ['app/icon.svg', 'app/icon.png', 1024],
  ['app/icon-foreground.svg', 'app/icon-foreground.png', 1024],
  ['app/icon-mono.svg', 'app/icon-mono.png', 1024],
  ['app/notification.svg', 'app/notification.png', 96],
  ['app/hero.svg', 'app/hero.webp', 1170],
]

const root = join(__dirname, '..')

async function draw() {
  for (const [drawing, picture, width] of pictures) {
    await sharp(join(root, 'art', drawing), { density: 600 })
      .resize({ width })
      .toFile(join(root, 'assets', picture))
  }
}

draw()
