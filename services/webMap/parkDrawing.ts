import type { Park } from '../data/parks/park'
import { type MapColours, mapColours } from './mapColours'
import { distanceToWay, isInLake, type Plan, type Point, planOf } from './parkPlan'
import { placeDrawings } from './placeDrawings'

/** Scale of place drawings on the map. */
const scale = 0.27

const round = (value: number) => Number(value.toFixed(2))
const path = (points: Point[]) => `M${points.map(([x, y]) => `${round(x)} ${round(y)}`).join('L')}`

type PositionedDrawing = { middle: Point; subject: string }

const distance = ([ax, ay]: Point, [bx, by]: Point) => Math.hypot(ax - bx, ay - by)

/** Finds room for a place's drawing near its pin, away from paths, the lake and other drawings, and preferably below the pin. */
function positionFor(plan: Plan, at: Point, taken: PositionedDrawing[]): Point {
  const around = Array.from({ length: 16 }, (_, step): Point => {
    const turn = (step * Math.PI) / 8
    return [at[0] + 4.4 * Math.sin(turn), at[1] + 4.4 * Math.cos(turn)]
  })
  const scoreOf = (middle: Point) =>
    Math.min(4.6, distanceToWay(plan, middle)) +
    Math.min(7, ...taken.map((other) => distance(middle, other.middle))) / 2 +
    (middle[1] - at[1]) / 12 -
    (isInLake(plan, middle, 2) ? 3 : 0)
  return around.reduce((best, middle) => (scoreOf(middle) > scoreOf(best) ? middle : best))
}

function placeDrawingsIn({ places }: Park, plan: Plan): PositionedDrawing[] {
  const taken: PositionedDrawing[] = []
  for (const { kind, at, picture } of places) {
    const subject = picture.slice(picture.indexOf('/') + 1)
    if (kind !== 'camera' && placeDrawings[subject]) taken.push({ middle: positionFor(plan, at, taken), subject })
  }
  return taken.sort((a, b) => a.middle[1] - b.middle[1])
}

function trees(plan: Plan, positioned: PositionedDrawing[], { trees: colours, outline }: MapColours): string {
  // multiples of these two numbers, modulo 100, spread evenly without forming rows
  const scattered = Array.from({ length: 620 }, (_, tree): Point => [(tree * 75.488) % 100, (tree * 56.984) % 100])
  return scattered
    .sort((a, b) => a[1] - b[1])
    .filter(
      (point) =>
        distanceToWay(plan, point) > 3.4 && !isInLake(plan, point, 2.5) && positioned.every(({ middle }) => distance(middle, point) > 4.6),
    )
    .map(([x, y], tree) => {
      const size = 0.62 + 0.34 * Math.abs(Math.sin(tree * 3))
      const at = `${round(x)} ${round(y)}`
      return (
        `<path stroke="${outline}" stroke-width=".22" d="M${at}v${round(1.9 * size)}"/>` +
        `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(size)}" ry="${round(1.3 * size)}" fill="${colours[tree % 3 ? 1 : 0]}"/>`
      )
    })
    .join('')
}

/** Draws lamps along the paths. */
function lamps({ ways }: Plan, colour: string): string {
  const lit = ways.flatMap((way) => way.filter((_, index) => index % 5 === 2))
  return lit
    .map(([x, y], index) => {
      const side = index % 2 ? 2.4 : -2.4
      const at = `cx="${round(x + side)}" cy="${round(y)}" fill="${colour}"`
      return `<circle ${at} r="1.1" fill-opacity=".16"/><circle ${at} r=".36"/>`
    })
    .join('')
}

function lakeOf({ lake: { x, y, rx, ry } }: Plan, look: MapColours): string {
  const { water, shore } = look
  const edge = (more: number): Point[] =>
    Array.from({ length: 49 }, (_, step) => {
      const turn = (step * Math.PI) / 24
      const reach = 0.95 + 0.05 * Math.sin(3 * turn + 1)
      return [x + (rx + more) * reach * Math.sin(turn), y - (ry + more) * reach * Math.cos(turn)]
    })
  const boats = [
    [x - 4, y + 3],
    [x + 4, y - 3],
  ].map(([left, top]) => `<g transform="translate(${left} ${top}) scale(.16)">${placeDrawings.boat!(look)}</g>`)
  const waves = `M${x - 7} ${y - 3}h3M${x + 1} ${y + 4.5}h4M${x - 1} ${y - 6}h2.5M${x + 6} ${y + 1}h2`
  return `<path fill="${shore}" d="${path(edge(1))}z"/><path fill="${water}" d="${path(edge(0))}z"/>
    <path stroke="${shore}" stroke-width=".3" stroke-linecap="round" d="${waves}"/>${boats.join('')}`
}

/** Fades the edges of the map into the background colour. */
function edges(ground: string): string {
  const fade = `<stop stop-color="${ground}"/><stop offset="1" stop-color="${ground}" stop-opacity="0"/>`
  const sides = [0, 90, 180, 270].map((turn) => `<path fill="url(#fade)" transform="rotate(${turn} 50 50)" d="M0 0h100v7H0z"/>`)
  return `<linearGradient id="fade" x2="0" y2="1">${fade}</linearGradient>${sides.join('')}`
}

/** Draws the map of a venue as an SVG: a park by day, or its event by night. It covers the square around the park's circle. */
export function parkDrawing(park: Park, venueId = park.venueId): string {
  const look = mapColours[venueId]
  if (!look) throw new Error(`No map colours for ${venueId}`)
  const plan = planOf(park)
  const positioned = placeDrawingsIn(park, plan)
  const ways = plan.ways.map((way) => `<path d="${path(way)}"/>`).join('')
  const squares = plan.squares
    .map(([cx, cy]) => `<circle cx="${cx}" cy="${cy}" r="2.1" fill="${look.way}" stroke="${look.wayEdge}" stroke-width=".35"/>`)
    .join('')
  const drawings = positioned.map(
    ({ middle: [x, y], subject }) =>
      `<g transform="translate(${round(x)} ${round(y + 2.2)}) scale(${scale})">${placeDrawings[subject]!(look)}</g>`,
  )

  return `<svg xmlns="http://www.w3.org/2000/svg" width="680" height="680" viewBox="0 0 100 100">
    <rect width="100" height="100" fill="${look.ground}"/>
    <path fill="${look.hill}" d="M0 30Q20 22 42 29T100 18V44Q74 52 48 45T0 50zM0 78Q24 68 50 77T100 66V100H0z"/>
    ${lakeOf(plan, look)}
    <g fill="none" stroke-linecap="round" stroke-linejoin="round">
      <g stroke="${look.wayEdge}" stroke-width="3.1">${ways}</g><g stroke="${look.way}" stroke-width="2.5">${ways}</g>
    </g>
    ${squares}
    ${trees(plan, positioned, look)}
    ${look.lamp ? lamps(plan, look.lamp) : ''}
    ${drawings.join('')}
    ${edges(look.ground)}
  </svg>`
}
