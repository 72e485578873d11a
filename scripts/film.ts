import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import sharp from 'sharp'

// The films that the heroes name, made from their drawings. After a change there run `npx tsx scripts/film.ts`, which
// needs ffmpeg, and commit both.
const art = join(__dirname, '../art')
const size = 1080
const rate = 25
const seconds = 6

/** Changes a drawing for a time from 0, where it is as it was drawn, to 1, where it is so again. */
type Move = (drawing: string, time: number) => string

/** From 0 to 1 and back, as often as it says. */
const swell = (time: number, times = 1) => (1 - Math.cos(2 * Math.PI * times * time)) / 2

/** The rings around the light breathe, stars twinkle, clouds drift. */
const light: Move = (drawing, time) => {
  let star = 0
  const drift = 5 * Math.sin(2 * Math.PI * time)
  return drawing
    .replace(/<g fill="#\w+" fill-opacity="\.\d+">(<circle[^>]*\/>)+<\/g>/, (stars) =>
      stars.replaceAll('<circle', () => `<circle opacity="${1 - 0.7 * swell(time, 1 + (star++ % 3))}"`),
    )
    .replace(/ r="([\d.]+)" fill="#\w+" fill-opacity/g, (ring, radius) => ring.replace(radius, String(radius * (1 + 0.05 * swell(time)))))
    .replace(/<g fill="#\w+" fill-opacity="\.\d+"><rect/g, (cloud) => cloud.replace('<g', `<g transform="translate(${drift})"`))
}

type Wheel = { x: number; y: number; radius: number; spokes: string; cabins: RegExp; cabin: (index: number) => string }

/** Every third of the twelve cabins looks the same, so the film can begin again after a quarter turn. The cabins stay upright. */
const turning =
  ({ x, y, radius, spokes, cabins, cabin }: Wheel): Move =>
  (drawing, time) => {
    const drawn = Array.from({ length: 12 }, (_, index) => {
      const angle = (index / 12) * 2 * Math.PI + (time * Math.PI) / 2
      return `<g transform="translate(${x + radius * Math.cos(angle)} ${y + radius * Math.sin(angle)})">${cabin(index)}</g>`
    })
    return drawing.replace(spokes, `${spokes} transform="rotate(${time * 90} ${x} ${y})"`).replace(cabins, () => drawn.splice(0).join(''))
  }

/** Bands of mist go to and fro. */
const mist: Move = (drawing, time) =>
  drawing.replace(/<rect (?=[^>]*-mist\))/g, `<rect transform="translate(${30 * Math.sin(2 * Math.PI * time)})" `)

const lamps = ['#ffc202', '#ffdf8f', '#ff8a3d']

const wheelInLamps = [
  light,
  turning({
    x: 200,
    y: 182,
    radius: 68,
    spokes: '<path stroke="#052c77" stroke-width="1.8"',
    cabins: /<path fill="#052c77" d="M[\d.]+ [\d.]+a9 9[^>]*>|<rect width="11\.2" height="9\.5"[^>]*>/g,
    cabin: (index) =>
      `<path fill="#052c77" d="M-9 0a9 9 0 0 1 18 0v4.5a6.3 6.3 0 0 1-6.3 6.3h-5.4A6.3 6.3 0 0 1-9 4.5z"/><rect width="11.2" height="9.5" x="-5.6" y="-4.9" fill="${lamps[index % 3]}" rx="3.2"/>`,
  }),
]

const films: Record<string, Move[]> = {
  'app/hero': [
    light,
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
  'venues/cindora/hero': wheelInLamps,
  'venues/cindora/hero-summer': wheelInLamps,
  'venues/marivel/hero': [light],
  'venues/ombrey/hero': [light],
  'venues/aquenza/hero': [light],
  'venues/korrabin/hero': [light],
  'venues/shadrel/hero': [light, mist],
}

async function make(name: string, moves: Move[]) {
  const drawing = await readFile(join(art, `${name}.svg`), 'utf8')
  const input = `-f rawvideo -pix_fmt rgb24 -s ${size}x${size} -r ${rate} -i -`
  // without these marks a player shows slightly other colours than those of the picture under the film
  const colours =
    '-vf scale=out_color_matrix=bt709:out_range=tv,format=yuv420p -colorspace bt709 -color_primaries bt709 -color_trc iec61966-2-1'
  const output = `-an -c:v libx264 -preset veryslow -tune animation -crf 27 -movflags +faststart ${join(art, `${name}.mp4`)}`
  const ffmpeg = spawn('ffmpeg', `-y -loglevel error ${input} ${colours} ${output}`.split(' '), { stdio: ['pipe', 'inherit', 'inherit'] })
  const ended = once(ffmpeg, 'exit')

  const frames = seconds * rate
  for (let index = 0; index < frames; index += 1) {
    const frame = Buffer.from(moves.reduce((moved, move) => move(moved, index / frames), drawing))
    const pixels = await sharp(frame, { density: (72 * size) / 400 })
      .resize(size)
      .removeAlpha()
      .raw()
      .toBuffer()
    if (!ffmpeg.stdin.write(pixels)) await once(ffmpeg.stdin, 'drain')
  }
  ffmpeg.stdin.end()
  const [code] = await ended
  if (code !== 0) throw new Error(`ffmpeg could not make ${name}.mp4`)
}

/**
 * What a webcam sees: the film in a camera's shape, and in the form that a stream is cut from. Frames that look ahead (-bf) would
 * leave a gap where it begins again.
 */
async function makeCamera(park: string) {
  const shape = 'crop=iw:iw*9/16:0:ih*0.18,scale=960:540,format=yuv420p'
  const pieces = 'frag_keyframe+empty_moov+default_base_moof+skip_trailer'
  const film = join(art, 'venues', park)
  const output = `-an -vf ${shape} -c:v libx264 -preset veryslow -tune animation -bf 0 -crf 27 -movflags ${pieces} ${film}/camera.mp4`
  const ffmpeg = spawn('ffmpeg', `-y -loglevel error -i ${film}/hero.mp4 ${output}`.split(' '), { stdio: 'inherit' })
  const [code] = await once(ffmpeg, 'exit')
  if (code !== 0) throw new Error(`ffmpeg could not make the camera of ${park}`)
}

async function makeAll() {
  for (const [name, moves] of Object.entries(films)) await make(name, moves)
  await makeCamera('cindora')
}

makeAll()
