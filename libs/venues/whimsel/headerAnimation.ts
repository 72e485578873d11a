import { Easing } from 'react-native'
import { stripSize } from '../kit/animatedHeader'
import {
  animationDocument,
  constant,
  ellipse,
  keyframePerFrame,
  keyframes,
  layer,
  parsePath,
  polygon,
  rectangle,
  scaleKeyframes,
  shape,
} from '../kit/animation'
import { palette } from './palette'

const { link, highlight, tertiary, canvas } = palette
const yellow = '#FFE62E'
const white = '#FFFFFF'
const frames = 178

/** The frames in which a twinkling star changes its scale (`grows`), rotation (`tilts`) and opacity (`fades`). */
type Times = { begin: number; grows: number[]; tilts: number[]; fades: number[]; end: number }

const firstTimes: Times = { begin: 6, grows: [29, 63, 92], tilts: [35, 63, 92], fades: [23, 46, 80], end: 120 }
const middleTimes: Times = { begin: 24, grows: [44, 75, 101], tilts: [50, 75, 101], fades: [39, 60, 90], end: 126 }
const lastTimes: Times = { begin: 30, grows: [56, 96, 129], tilts: [63, 96, 129], fades: [50, 76, 116], end: 162 }

function twinkle({ begin, grows, tilts, fades, end }: Times, firstAngle: number, lastAngle: number) {
  /** Keyframes that start and end with the value `rest`. */
  const startAndEndAtRest = (rest: number, times: number[], values: number[]) => ({
    0: rest,
    [begin]: rest,
    ...Object.fromEntries(times.map((frame, index) => [frame, values[index] ?? rest])),
    [end]: rest,
  })
  return {
    scale: scaleKeyframes(startAndEndAtRest(100, grows, [115, 85, 110])),
    rotation: keyframes(startAndEndAtRest(0, tilts, [firstAngle, 0, lastAngle])),
    opacity: keyframes(startAndEndAtRest(100, fades, [60, 100, 70])),
  }
}

/** Points of a star. `inner` is the distance of every second point from the centre, as a fraction of the outer radius. */
const star = (tips: number, [width, height]: [number, number], inner: number) =>
  Array.from({ length: 2 * tips + 1 }, (_, index) => {
    const angle = (index / tips - 0.5) * Math.PI
    const radius = index % 2 ? inner : 1
    return [(width / 2) * (1 + radius * Math.cos(angle)), (height / 2) * (1 + radius * Math.sin(angle))]
  })

const largeStar = polygon(star(5, [27.02, 26.28], 0.5))
const smallStar = polygon(star(5, [22.52, 21.9], 0.5))
const spark = polygon(star(8, [21.66, 27.06], 0.45), false)

const easeInOut = Easing.bezier(0.42, 0, 0.58, 1)

const swingKeys = [
  { frame: 21, x: 652.02, y: 48.09 },
  { frame: 60, x: 639.02, y: 47.09 },
  { frame: 99, x: 652.02, y: 48.09 },
  { frame: 138, x: 661.12, y: 47.59 },
  { frame: 177, x: 652.02, y: 48.09 },
]

/** Position of the lantern in each frame. Its parent layer moves it another 488 units to the right. */
const lanternPositions = Array.from({ length: frames }, (_, frame) => {
  const next = swingKeys.findIndex((key) => key.frame > frame)
  const from = swingKeys[next - 1]
  const to = swingKeys[next]
  if (!from || !to) return [652.02, 48.09]
  const part = easeInOut((frame - from.frame) / (to.frame - from.frame))
  return [from.x + part * (to.x - from.x), from.y + part * (to.y - from.y)]
})

/** A paper lantern centred on a point, with a tassel below. */
const lantern = (x: number, y: number, size: number, colour: string) => {
  const body = (reach: number) => {
    const [half, high, bulge] = [reach * size, 0.62 * size, 1.75 * reach * size]
    const [left, right, top, foot] = [x - half, x + half, y - high, y + high]
    return parsePath(
      `M${left} ${top}L${right} ${top}C${x + bulge} ${y - high / 3} ${x + bulge} ${y + high / 3} ${right} ${foot}L${left} ${foot}C${x - bulge} ${y + high / 3} ${x - bulge} ${y - high / 3} ${left} ${top}Z`,
    )
  }
  return [
    rectangle([x, y - 0.64 * size], [0.82 * size, 0.13 * size], 2, canvas),
    rectangle([x, y + 0.64 * size], [0.82 * size, 0.13 * size], 2, canvas),
    shape(body(0.14), yellow, 90),
    shape(body(0.38), colour),
    rectangle([x, y + 0.86 * size], [0.05 * size, 0.36 * size], 1, colour),
    ellipse([x, y], [2.1 * size, 2.1 * size], colour, 14),
  ]
}

const hill = (d: string, colour: string) => layer({ name: 'hill' }, [shape(parsePath(d), colour)])

/**
 * The right half is the event's official design: do not change its three stars, its lantern and the names of their layers. The left half is a
 * variation of it, because the first slide shows only the left half.
 */
export const headerAnimation = animationDocument({
  name: 'svg-cindora_whimsel_v3',
  ...stripSize,
  frames,
  layers: [
    layer({ name: 'navy-bottom-strip', ln: 'navy-bottom-strip 0', anchor: [603, 1], at: [603, 101] }, [
      rectangle([603, 1], [1206, 2], 0, canvas),
    ]),
    layer({ name: 'Vector', ln: 'Vector 52', anchor: [13.51, 13.14], at: [917.11, 15.06], ...twinkle(firstTimes, -20, 12) }, [
      shape(largeStar, yellow),
    ]),
    layer({ name: 'Vector', ln: 'Vector 51', anchor: [11.26, 10.95], at: [1071.48, 53.58], ...twinkle(middleTimes, 30, -18) }, [
      shape(smallStar, link),
    ]),
    layer({ name: 'Vector', ln: 'Vector 50', anchor: [10.83, 13.53], at: [646.52, 40.05], ...twinkle(lastTimes, 25, -15) }, [
      shape(spark, white),
    ]),
    layer({ name: 'Group 2', ln: 'Group 2 0', anchor: [347.76, 49.06], at: [835.46, 50.53] }, []),
    layer({
      name: 'Group',
      ln: 'Group 7',
      ty: 0,
      refId: '1',
      w: stripSize.width,
      h: stripSize.height,
      // the layer above, by its number in this list, which starts at 1
      parent: 5,
      anchor: [43.5, 48.09],
      at: keyframePerFrame(lanternPositions),
      scale: constant([100, -100]),
      rotation: keyframes({ 0: -180, 21: -180, 60: -183, 99: -180, 138: -178, 177: -180 }),
      opacity: constant(90),
    }),
    layer({ name: 'left star', anchor: [13.51, 13.14], at: [300, 18], ...twinkle(middleTimes, 20, -12) }, [shape(largeStar, yellow)]),
    layer({ name: 'left little star', anchor: [11.26, 10.95], at: [510, 44], ...twinkle(firstTimes, -30, 18) }, [shape(smallStar, link)]),
    layer({ name: 'left spark', anchor: [10.83, 13.53], at: [196, 52], ...twinkle(lastTimes, -25, 15) }, [shape(spark, white)]),
    layer(
      { name: 'left lantern', anchor: [72, 0], rotation: keyframes({ 0: 0, 21: 0, 60: 4, 99: 0, 138: -3, 177: 0 }) },
      lantern(72, 44, 34, highlight),
    ),
    hill('M0 78C100 78 150 60 300 60C450 60 500 88 650 88C800 88 850 64 980 64C1100 64 1120 78 1206 78L1206 102L0 102Z', canvas),
    hill('M0 56C90 40 200 40 330 62C460 84 560 44 700 44C840 44 900 74 1010 74C1110 74 1150 66 1206 56L1206 102L0 102Z', tertiary),
  ],
  assets: [{ id: '1', layers: [layer({ name: 'lantern' }, lantern(43.5, 44, 40, link))] }],
})
