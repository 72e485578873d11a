// Builds Lottie animations: 60 frames per second, angles in degrees, scale and opacity in percent.

type Point = number[]
/** A path in Lottie's format: whether it is closed, its vertices, and the incoming and outgoing control points of each. */
type Outline = { c: boolean; v: Point[]; i: Point[]; o: Point[] }

const linear = { o: { x: 0.167, y: 0.167 }, i: { x: 0.833, y: 0.833 } }
/** Eases in and out. */
const easeInOut = { o: { x: 0.42, y: 0 }, i: { x: 0.58, y: 1 } }

export const constant = (value: unknown) => ({ a: 0, k: value })

/** Keyframes from values by frame number. The first two values should be equal: only the later intervals ease in and out. */
export function keyframes<Value>(values: Record<number, Value>, format: (value: Value) => unknown = (value) => [value]) {
  const keys = Object.entries(values)
  const easing = (index: number) => (index === keys.length - 1 ? {} : index === 0 ? linear : easeInOut)
  return { a: 1, k: keys.map(([frame, value], index) => ({ t: Number(frame), s: format(value), ...easing(index) })) }
}

export const scaleKeyframes = (percents: Record<number, number>) => keyframes(percents, (percent) => [percent, percent])

/** One keyframe per frame. */
export const keyframePerFrame = (values: Point[]) => ({
  a: 1,
  k: values.map((s, t) => ({ t, s, ...(t < values.length - 1 && linear) })),
})

const rounded = (number: string | number) => Math.round(Number(number) * 100) / 100

/** Converts an SVG path with one outline. Supports only "M", "L", "C" and "Z", each before a single segment, in absolute coordinates. */
export function parsePath(path: string): Outline {
  const result: Outline = { c: path.endsWith('Z'), v: [], i: [], o: [] }
  for (const [, command, list = ''] of path.matchAll(/([MLC])([^MLCZ]*)/g)) {
    const numbers = (list.match(/-?[\d.]+/g) ?? []).map(rounded)
    const [x = 0, y = 0] = numbers.slice(-2)
    const [x1 = 0, y1 = 0, x2 = 0, y2 = 0] = numbers
    const [fromX = 0, fromY = 0] = result.v.at(-1) ?? []
    // control points are relative to their vertex
    if (command === 'C') result.o[result.o.length - 1] = [rounded(x1 - fromX), rounded(y1 - fromY)]
    result.v.push([x, y])
    result.i.push(command === 'C' ? [rounded(x2 - x), rounded(y2 - y)] : [0, 0])
    result.o.push([0, 0])
  }
  return result
}

export const polygon = (points: Point[], isClosed = true): Outline => {
  const handles = points.map(() => [0, 0])
  return { c: isClosed, v: points, i: handles, o: handles }
}

const channels = (colour: string) =>
  (colour.match(/[\da-f]{2}/gi) ?? []).map((hex) => Math.round((Number.parseInt(hex, 16) / 255) * 1e4) / 1e4)

const fill = (colour: string, opacity = 100) => ({ ty: 'fl', c: constant([...channels(colour), 1]), o: constant(opacity), r: 1 })
const identityTransform = {
  ty: 'tr',
  a: constant([0, 0]),
  p: constant([0, 0]),
  s: constant([100, 100]),
  r: constant(0),
  o: constant(100),
  sk: constant(0),
  sa: constant(0),
}
const group = (...items: object[]) => ({ ty: 'gr', it: [...items, identityTransform] })

/** A filled outline, or keyframes of outlines. */
export const shape = (outlines: Outline | ReturnType<typeof keyframes>, colour: string, opacity?: number) =>
  group({ ty: 'sh', ks: 'v' in outlines ? constant(outlines) : outlines }, fill(colour, opacity))

export const rectangle = (centre: Point, size: Point, radius: number, colour: string, opacity?: number) =>
  group({ ty: 'rc', d: 1, p: constant(centre), s: constant(size), r: constant(radius) }, fill(colour, opacity))

export const ellipse = (centre: Point, size: Point, colour: string, opacity?: number) =>
  group({ ty: 'el', d: 1, p: constant(centre), s: constant(size) }, fill(colour, opacity))

type Property = ReturnType<typeof constant> | ReturnType<typeof keyframes> | ReturnType<typeof keyframePerFrame>

type LayerOptions = {
  name: string
  /** the point of the drawing that is placed at `at`; also the centre of rotation and scaling */
  anchor?: Point
  at?: Point | Property
  scale?: Property
  rotation?: Property
  opacity?: Property
  [field: string]: unknown
}

/** A layer with its position and animation. The first shape is on top. */
export function layer({ name, anchor = [0, 0], at = anchor, scale, rotation, opacity, ...fields }: LayerOptions, shapes?: object[]) {
  return {
    ty: 4,
    nm: name,
    ...fields,
    sr: 1,
    st: 0,
    ip: 0,
    hd: false,
    ddd: 0,
    bm: 0,
    hasMask: false,
    ao: 0,
    ef: [],
    ks: {
      a: constant(anchor),
      p: Array.isArray(at) ? constant(at) : at,
      s: scale ?? constant([100, 100]),
      r: rotation ?? constant(0),
      o: opacity ?? constant(100),
      sk: constant(0),
      sa: constant(0),
    },
    ...(shapes && { shapes }),
  }
}

type AnimationOptions = {
  name: string
  width: number
  height: number
  frames: number
  layers: object[]
  assets?: { id: string; layers: object[] }[]
}

/** The first layer is on top. */
export function animationDocument({ name, width, height, frames, layers, assets = [] }: AnimationOptions) {
  const numbered = (list: object[]) => list.map((layer, index) => ({ ind: index + 1, ...layer, op: frames }))
  return {
    nm: name,
    ddd: 0,
    h: height,
    w: width,
    meta: { g: 'guest-app' },
    layers: numbered(layers),
    v: '5.7.0',
    fr: 60,
    ip: 0,
    op: frames,
    assets: assets.map((asset) => ({ ...asset, w: width, h: height, layers: numbered(asset.layers) })),
  }
}
