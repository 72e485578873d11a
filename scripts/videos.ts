import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import sharp from 'sharp'

// Renders the videos of home screens from their drawings. After a change to those, run `npx tsx scripts/videos.ts`, which needs ffmpeg,
// and commit both.
const art = join(__dirname, '../art')
const size = 1080
const framesPerSecond = 25
const seconds = 6

/** Animates a drawing: returns the frame for a time from 0 to 1. Both ends look like the drawing itself, so that the video can loop. */
type Animation = (drawing: string, time: number) => string

/** Goes from 0 to 1 and back, as many times as requested. */
const pulse = (time: number, times = 1) => (1 - Math.cos(2 * Math.PI * times * time)) / 2

/** Makes the rings around the sun or moon pulse, the stars twinkle and the clouds drift. */
const sky: Animation = (drawing, time) => {
  let star = 0
  const drift = 5 * Math.sin(2 * Math.PI * time)
  return drawing
    .replace(/<g fill="#\w+" fill-opacity="\.\d+">(<circle[^>]*\/>)+<\/g>/, (stars) =>
      stars.replaceAll('<circle', () => `<circle opacity="${1 - 0.7 * pulse(time, 1 + (star++ % 3))}"`),
    )
    .replace(/ r="([\d.]+)" fill="#\w+" fill-opacity/g, (ring, radius) => ring.replace(radius, String(radius * (1 + 0.05 * pulse(time)))))
    .replace(/<g fill="#\w+" fill-opacity="\.\d+"><rect/g, (cloud) => cloud.replace('<g', `<g transform="translate(${drift})"`))
}

type Wheel = { x: number; y: number; radius: number; spokes: string; cabins: RegExp; cabin: (index: number) => string }

/** Rotates a Ferris wheel with upright cabins. Every third of the twelve cabins looks the same, so the video can loop after a quarter turn. */
const turning =
  ({ x, y, radius, spokes, cabins, cabin }: Wheel): Animation =>
  (drawing, time) => {
    const drawn = Array.from({ length: 12 }, (_, index) => {
      const angle = (index / 12) * 2 * Math.PI + (time * Math.PI) / 2
      return `<g transform="translate(${x + radius * Math.cos(angle)} ${y + radius * Math.sin(angle)})">${cabin(index)}</g>`
    })
    return drawing.replace(spokes, `${spokes} transform="rotate(${time * 90} ${x} ${y})"`).replace(cabins, () => drawn.splice(0).join(''))
  }

/** Moves the bands of mist back and forth. */
const mist: Animation = (drawing, time) =>
  drawing.replace(/<rect (?=[^>]*-mist\))/g, `<rect transform="translate(${30 * Math.sin(2 * Math.PI * time)})" `)

const cabinColours = ['#ffc202', '#ffdf8f', '#ff8a3d']

const cindoraHero = [
  sky,
  turning({
    x: 200,
    y: 182,
    radius: 68,
    spokes: '<path stroke="#052c77" stroke-width="1.8"',
    cabins: /<path fill="#052c77" d="M[\d.]+ [\d.]+a9 9[^>]*>|<rect width="11\.2" height="9\.5"[^>]*>/g,
    cabin: (index) =>
      `<path fill="#052c77" d="M-9 0a9 9 0 0 1 18 0v4.5a6.3 6.3 0 0 1-6.3 6.3h-5.4A6.3 6.3 0 0 1-9 4.5z"/><rect width="11.2" height="9.5" x="-5.6" y="-4.9" fill="${cabinColours[index % 3]}" rx="3.2"/>`,
  }),
]

const videos: Record<string, Animation[]> = {
  'app/hero': [
    sky,
    turning({
      x: 94,
      y: 196,
      radius: 54,
      spokes: '<path stroke="#0b3a4b" stroke-width="1.4"',
      cabins: /<path fill="#\w+" d="M[\d.]+ [\d.]+a7 7[^>]*>/g,
      cabin: (index) =>
        `<path fill="${index % 3 === 1 ? '#ffc202' : '#0b3a4b'}" d="M-7 0a7 7 0 0 1 14 0v3.5a5 5 0 0 1-4.9 5h-4.2a5 5 0 0 1-4.9-5z"/>`,
    }),
  ],
  'venues/cindora/hero': cindoraHero,
  'venues/cindora/hero-summer': cindoraHero,
  'venues/marivel/hero': [sky],
  'venues/ombrey/hero': [sky],
  'venues/aquenza/hero': [sky],
  'venues/korrabin/hero': [sky],
  'venues/shadrel/hero': [sky, mist],
}

async function renderVideo(name: string, animations: Animation[]) {
  const drawing = await readFile(join(art, `${name}.svg`), 'utf8')
  const input = `-f rawvideo -pix_fmt rgb24 -s ${size}x${size} -r ${framesPerSecond} -i -`
  // without these tags, players show slightly different colours than the image under the video
  const colours =
    '-vf scale=out_color_matrix=bt709:out_range=tv,format=yuv420p -colorspace bt709 -color_primaries bt709 -color_trc iec61966-2-1'
  const output = `-an -c:v libx264 -preset veryslow -tune animation -crf 27 -movflags +faststart ${join(art, `${name}.mp4`)}`
  const ffmpeg = spawn('ffmpeg', `-y -loglevel error ${input} ${colours} ${output}`.split(' '), { stdio: ['pipe', 'inherit', 'inherit'] })
  const ended = once(ffmpeg, 'exit')

  const frames = seconds * framesPerSecond
  for (let index = 0; index < frames; index += 1) {
    const frame = Buffer.from(animations.reduce((frame, animate) => animate(frame, index / frames), drawing))
    const pixels = await sharp(frame, { density: (72 * size) / 400 })
      .resize(size)
      .removeAlpha()
      .raw()
      .toBuffer()
    if (!ffmpeg.stdin.write(pixels)) await once(ffmpeg.stdin, 'drain')
  }
  ffmpeg.stdin.end()
  const [code] = await ended
  if (code !== 0) throw new Error(`ffmpeg failed to render ${name}.mp4`)
}

/**
 * Renders the video of a webcam: cropped to a camera's aspect ratio, and fragmented for streaming. B-frames (-bf) would leave a gap where it
 * loops.
 */
async function renderWebcamVideo(park: string) {
  const filters = 'crop=iw:iw*9/16:0:ih*0.18,scale=960:540,format=yuv420p'
  const flags = 'frag_keyframe+empty_moov+default_base_moof+skip_trailer'
  const folder = join(art, 'venues', park)
  const output = `-an -vf ${filters} -c:v libx264 -preset veryslow -tune animation -bf 0 -crf 27 -movflags ${flags} ${folder}/camera.mp4`
  const ffmpeg = spawn('ffmpeg', `-y -loglevel error -i ${folder}/hero.mp4 ${output}`.split(' '), { stdio: 'inherit' })
  const [code] = await once(ffmpeg, 'exit')
  if (code !== 0) throw new Error(`ffmpeg failed to render the webcam video of ${park}`)
}

async function renderAll() {
  for (const [name, animations] of Object.entries(videos)) await renderVideo(name, animations)
  await renderWebcamVideo('cindora')
}

renderAll()
