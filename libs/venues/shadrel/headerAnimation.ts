import { stripSize } from '../kit/animatedHeader'
import { animationDocument, ellipse, keyframes, layer, parsePath, rectangle, scaleKeyframes, shape } from '../kit/animation'
import { palette } from './palette'

const blades = 134
const bladeWidth = stripSize.width / blades
const groundY = 82

/** Looks random, but is the same on every run. */
const heightOf = (blade: number) => 12 + 34 * Math.abs(Math.sin(blade * 12.9898) * 0.6 + Math.sin(blade * 0.21) * 0.4)

/**
 * The outline of all blades. `leanAt` returns how far a blade leans, as a fraction of its height. Its argument is the blade's position in
 * the strip as an angle from 0 to 2π, so that periodic functions make the two ends match.
 */
function grass(leanAt: (around: number) => number) {
  const tips = Array.from({ length: blades }, (_, blade) => {
    const height = heightOf(blade)
    const ownLean = 0.16 * Math.sin(blade * 7.3)
    return { x: (blade + 0.5) * bladeWidth + height * (ownLean + leanAt((2 * Math.PI * blade) / blades)), y: groundY - height, height }
  })
  const parts = tips.map(({ x, y, height }, blade) => {
    const [left, right, middle] = [blade * bladeWidth, (blade + 1) * bladeWidth, groundY - 0.45 * height]
    return `C${left} ${middle} ${x} ${y} ${x} ${y}C${x} ${y} ${right} ${middle} ${right} ${groundY}`
  })
  return parsePath(`M0 ${groundY}${parts.join('')}L${stripSize.width} ${stripSize.height}L0 ${stripSize.height}Z`)
}

const stillGrass = grass(() => 0)
const gust = keyframes({
  0: stillGrass,
  36: stillGrass,
  48: grass((around) => 0.3 + 0.1 * Math.sin(2 * around)),
  61: grass((around) => -0.14 + 0.08 * Math.cos(2 * around)),
  72: stillGrass,
})

/** A lantern on its post, with a pulsing glow. */
const lantern = (x: number, foot: number, size: number, begin: number) => {
  const lamp = [x, foot - 2.6 * size]
  const brightest = begin + 14
  const end = begin + 30
  return [
    layer({ name: 'lantern', anchor: [x, foot], rotation: keyframes({ 0: 0, [begin]: 0, [begin + 9]: 3, [begin + 20]: -2, [end]: 0 }) }, [
      rectangle([x, foot - 3.4 * size], [1.2 * size, 0.2 * size], 1, '#960D24'),
      rectangle(lamp, [0.9 * size, 1.25 * size], 0.35 * size, '#FFB36B'),
      rectangle([x, foot - size], [0.18 * size, 2 * size], 0, '#960D24'),
    ]),
    layer(
      {
        name: 'glow',
        anchor: lamp,
        scale: scaleKeyframes({ 0: 100, [begin]: 100, [brightest]: 150, [end]: 100 }),
        opacity: keyframes({ 0: 70, [begin]: 70, [brightest]: 100, [end]: 70 }),
      },
      [ellipse(lamp, [2.6 * size, 2.6 * size], '#FF4A5C', 26), ellipse(lamp, [4.4 * size, 4.4 * size], '#FF4A5C', 12)],
    ),
  ]
}

/** A band of mist that fades towards its ends. */
const mist = (x: number, y: number, length: number, drift: number) =>
  layer({ name: 'mist', at: keyframes({ 0: [0, 0], 1: [0, 0], 17: [drift, 0], 36: [0, 0] }, (moved) => moved) }, [
    rectangle([x, y], [0.5 * length, 7], 3.5, '#FF4A5C', 12),
    rectangle([x, y], [0.78 * length, 7], 3.5, '#FF4A5C', 9),
    rectangle([x, y], [length, 7], 3.5, '#FF4A5C', 7),
  ])

/** Moves the mist, then the lanterns, then the grass, in 1.2 seconds. */
export const headerAnimation = animationDocument({
  name: 'shadrel-header',
  ...stripSize,
  frames: 73,
  layers: [
    layer({ name: 'grass' }, [shape(gust, palette.canvas)]),
    ...lantern(128, 72, 13, 16),
    ...lantern(430, 66, 10, 20),
    ...lantern(742, 70, 12, 18),
    ...lantern(1064, 64, 10, 22),
    mist(230, 40, 330, 46),
    mist(470, 54, 200, -34),
    mist(860, 44, 340, 46),
    mist(1040, 58, 220, -34),
    layer({ name: 'hill' }, [
      shape(
        parsePath('M0 44C110 44 170 24 320 24C470 24 520 46 640 46C770 46 800 26 930 26C1060 26 1100 44 1206 44L1206 102L0 102Z'),
        '#2C050E',
      ),
    ]),
  ],
})
