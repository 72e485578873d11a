type Point = [x: number, y: number]
type Look = { ground: string; shade: string; water: string; mirrored?: boolean }

/** Each park's look on its map. The ways are alike, but some parks lie the other way round. */
const looks: Record<string, Look> = {
  cindora: { ground: '#22707b', shade: '#11505f', water: '#7cc3c8' },
  marivel: { ground: '#4f9a94', shade: '#2d6f74', water: '#a8dcec', mirrored: true },
  aquenza: { ground: '#d9b87c', shade: '#8a9a4b', water: '#4fb3cf' },
  ombrey: { ground: '#3f7a52', shade: '#1f5238', water: '#86bcae', mirrored: true },
  korrabin: { ground: '#7d8a45', shade: '#4d6230', water: '#7cc3c8' },
}

// drawn on a square of 100 by 100, with north above
const ring = (x: number, y: number, across: number, down: number) =>
  Array.from({ length: 33 }, (_, step): Point => {
    const turn = (step * Math.PI) / 16
    return [x + across * Math.sin(turn), y - down * Math.cos(turn)]
  })

const way = (points: string) => points.split(' ').map((point) => point.split(',').map(Number) as Point)

/** The gate, the way round the park, the square in the middle, and what joins them. */
const ways: Point[][] = [
  way('50,2 50,20'),
  ring(50, 55, 39, 35),
  ring(52, 50, 10, 9),
  way('50,20 52,41'),
  way('61,47 74,44 86,42'),
  way('43,54 34,50 24,42 15,41'),
  way('55,58 60,70 72,82'),
  way('15,41 7,30 8,14'),
]

const lake = { x: 33, y: 70, rx: 14, ry: 9 }

const houses: [x: number, y: number, width: number, height: number, colour: string][] = [
  [37, 7, 9, 6, '#ffffff'],
  [54, 7, 9, 6, '#ffffff'],
  [48.5, 46.5, 7, 6, '#ffc202'],
  [28, 29, 11, 8, '#f2784b'],
  [64, 29, 10, 8, '#ffc202'],
  [13, 18, 8, 8, '#ffffff'],
  [71, 53, 12, 9, '#ffffff'],
  [50, 74, 8, 7, '#f2784b'],
  [90, 80, 8, 8, '#ffc202'],
]

const legs = ways.flatMap((way) => way.slice(1).map((to, index) => [way[index]!, to] as const))

function distanceToWay(x: number, y: number) {
  const distances = legs.map(([[ax, ay], [bx, by]]) => {
    const [dx, dy] = [bx - ax, by - ay]
    const share = Math.min(1, Math.max(0, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy)))
    return Math.hypot(x - ax - share * dx, y - ay - share * dy)
  })
  return Math.min(...distances)
}

const isInLake = (x: number, y: number, shore = 0) => Math.hypot((x - lake.x) / (lake.rx + shore), (y - lake.y) / (lake.ry + shore)) < 1

/** For a point as it is seen on the park's map. */
export const isWater = (park: string, [x, y]: Point) => isInLake(looks[park]?.mirrored ? 100 - x : x, y)

const isBuiltOver = (x: number, y: number) =>
  isInLake(x, y, 2) ||
  houses.some(([left, top, width, height]) => x > left - 2 && x < left + width + 2 && y > top - 1 && y < top + height + 5)

let grid: (0 | 1)[][] | undefined

function drawGrid() {
  const size = 100
  const isWay = (column: number, row: number) => (distanceToWay(column + 0.5, row + 0.5) < 2 ? 1 : 0)
  return Array.from({ length: size }, (_, row) => Array.from({ length: size }, (_, column) => isWay(column, row)))
}

/** 1 where a guest can walk, in rows from north to south. */
export function mapGrid(park: string): (0 | 1)[][] {
  grid ??= drawGrid()
  return looks[park]?.mirrored ? grid.map((row) => row.toReversed()) : grid
}

export function parkMap(park: string): string | null {
  const look = looks[park]
  if (!look) return null

  const lines = ways.map((way) => `<polyline points="${way.join(' ')}"/>`)
  const scattered = Array.from({ length: 170 }, (_, tree): Point => [(tree * 61.8 + 9 * Math.sin(tree * 5)) % 100, tree * 0.6])
  const trees = scattered
    .filter(([x, y]) => distanceToWay(x, y) > 3.5 && !isBuiltOver(x, y))
    .map(([x, y]) => `<ellipse cx="${x}" cy="${y}" rx="1.3" ry="1.9"/>`)
  const roofs = houses.map(
    ([x, y, width, height, colour]) =>
      `<rect x="${x}" y="${y + 0.8}" width="${width}" height="${height}" rx="1.6" fill="#001722" fill-opacity=".25"/>
      <rect x="${x}" y="${y}" width="${width}" height="${height}" rx="1.6" fill="${colour}"/>`,
  )

  return `<svg xmlns="http://www.w3.org/2000/svg" width="680" height="680" viewBox="0 0 100 100">
    <rect width="100" height="100" fill="${look.ground}"/>
    <g transform="${look.mirrored ? 'matrix(-1 0 0 1 100 0)' : ''}">
      <path fill="${look.shade}" d="M100 0v26Q78 22 72 0zM0 100V78q18 4 22 22z"/>
      <ellipse cx="${lake.x}" cy="${lake.y}" rx="${lake.rx}" ry="${lake.ry}" fill="${look.water}"/>
      <g fill="none" stroke="#ffd280" stroke-width="4" stroke-linecap="round" stroke-linejoin="round">${lines.join('')}</g>
      <g fill="${look.shade}">${trees.join('')}</g>
      ${roofs.join('')}
    </g>
  </svg>`
}
