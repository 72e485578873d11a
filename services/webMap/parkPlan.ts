import type { Park } from '../data/parks/park'

export type Point = [x: number, y: number]

// All coordinates are on a square of 100 by 100, with north at the top.

/** A closed curve around a centre: an ellipse whose edge varies by `wobble`. */
const ring = (x: number, y: number, radiusX: number, radiusY: number, wobble: number) =>
  Array.from({ length: 25 }, (_, step): Point => {
    const turn = (step * Math.PI) / 12
    const reach = 1 + wobble * Math.sin(3 * turn)
    return [x + radiusX * reach * Math.sin(turn), y - radiusY * reach * Math.cos(turn)]
  })

/** Parses "x,y" pairs. */
const parsePoints = (points: string) => points.split(' ').map((point) => point.split(',').map(Number) as Point)

/** Control points of the paths: from the gate, around the park, around the central square, and the connections. */
const controlPoints: Point[][] = [
  parsePoints('50,-4 50,6 50.6,13 50,20'),
  ring(50, 55, 39, 35, 0.025),
  ring(52, 50, 10, 9, 0.02),
  parsePoints('50,20 52.5,27 50.8,34 52,41'),
  parsePoints('61,47 67,46.5 74,44 80,41.5 86,42'),
  parsePoints('43,54 38,53.5 34,50 29,45 24,42 19,42.5 15,41'),
  parsePoints('55,58.6 59,63 60,70 65,77 72,82'),
  parsePoints('15,41 9,36 7,30 8.5,22 8,14 3,6 -4,3'),
]

/** Interpolates a smooth curve through the points (Catmull-Rom). */
function smooth(points: Point[]): Point[] {
  const at = (index: number) => points[Math.max(0, Math.min(points.length - 1, index))]!
  const steps = [0, 0.25, 0.5, 0.75]
  const between = (a: number, b: number, c: number, d: number, t: number) =>
    b + 0.5 * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)))
  const curve = points.slice(1).flatMap((_, index) => {
    const [a, b, c, d] = [at(index - 1), at(index), at(index + 1), at(index + 2)]
    return steps.map((t): Point => [between(a[0], b[0], c[0], d[0], t), between(a[1], b[1], c[1], d[1], t)])
  })
  return [...curve, at(points.length)]
}

const ways = controlPoints.map(smooth)
const lake = { x: 33, y: 70, rx: 12.5, ry: 10 }

/** Round squares where paths meet. */
const squares: Point[] = [
  [50, 20],
  [52, 41],
  [15, 41],
  [86, 42],
  [72, 82],
]

const mirrored = ([x, y]: Point): Point => [100 - x, y]

export type Plan = { ways: Point[][]; squares: Point[]; lake: typeof lake }

const plan: Plan = { ways, squares, lake }
const mirrorPlan: Plan = { ways: ways.map((way) => way.map(mirrored)), squares: squares.map(mirrored), lake: { ...lake, x: 100 - lake.x } }

/** All parks share one plan, and some mirror it. */
export const planOf = ({ isMirrored }: Pick<Park, 'isMirrored'>): Plan => (isMirrored ? mirrorPlan : plan)

/** Returns the nearest point on any path. */
function nearestOnWay({ ways }: Plan, [x, y]: Point): Point {
  let nearest: Point = [Number.POSITIVE_INFINITY, 0]
  for (const way of ways) {
    for (const [index, [bx, by]] of way.entries()) {
      const [ax, ay] = way[index - 1] ?? [bx, by]
      const [dx, dy] = [bx - ax, by - ay]
      const share = Math.min(1, Math.max(0, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy || 1)))
      const point: Point = [ax + share * dx, ay + share * dy]
      if (Math.hypot(x - point[0], y - point[1]) < Math.hypot(x - nearest[0], y - nearest[1])) nearest = point
    }
  }
  return nearest
}

export function distanceToWay(plan: Plan, point: Point): number {
  const [x, y] = nearestOnWay(plan, point)
  return Math.hypot(x - point[0], y - point[1])
}

export const isInLake = ({ lake }: Plan, [x, y]: Point, shore = 0) =>
  Math.hypot((x - lake.x) / (lake.rx + shore), (y - lake.y) / (lake.ry + shore)) < 1

const cells = Array.from({ length: 100 }, (_, index) => index + 0.5)
const grids = new Map<Plan, (0 | 1)[][]>()

/** A grid of 100 by 100 cells, in rows from north to south. 1 means walkable. */
export function mapGrid(park: Pick<Park, 'isMirrored'>): (0 | 1)[][] {
  const plan = planOf(park)
  const grid = grids.get(plan) ?? cells.map((y) => cells.map((x) => (distanceToWay(plan, [x, y]) < 2 ? 1 : 0)))
  grids.set(plan, grid)
  return grid
}
