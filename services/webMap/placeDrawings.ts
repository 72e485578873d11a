import type { MapColours } from './mapColours'

type Draw = (tones: MapColours) => string

const circle = (x: number, y: number, radius: number, rest: string) => `<circle cx="${x}" cy="${y}" r="${radius}" ${rest}/>`
const shape = (fill: string, path: string) => `<path fill="${fill}" d="${path}"/>`
const line = (colour: string, width: number, path: string) =>
  `<path fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" d="${path}"/>`
/** Darkens the right half of an object. */
const shade = (path: string) => `<path fill-opacity=".12" d="${path}"/>`

const cabins = Array.from({ length: 10 }, (_, index) => {
  const turn = (index * Math.PI) / 5
  return [9 * Math.sin(turn), -13 - 9 * Math.cos(turn)] as const
})

const wheel: Draw = ({ outline, accents }) =>
  line(outline, 1, 'M0-13-5 2M0-13 5 2') +
  line(outline, 0.4, cabins.map(([x, y]) => `M0-13L${x.toFixed(1)} ${y.toFixed(1)}`).join('')) +
  circle(0, -13, 9, `fill="none" stroke="${outline}" stroke-width=".7"`) +
  cabins.map(([x, y], index) => circle(x, y, 1.7, `fill="${accents[index % 2]}"`)).join('')

const track = 'M-15 1C-13-3-11-15-7-15S-3-4 0-4 4-10 7-10 12-2 15 0'
const coaster: Draw = ({ outline, accents }) =>
  line(outline, 0.6, 'M-11 2V-8M-8 2V-14M-5 2V-13M-2 2V-6M1 2V-4M4 2V-8M7 2V-10M10 2V-7M13 2V-2') +
  line(outline, 1.9, track) +
  line(accents[0], 1, track)

const house: Draw = ({ wall, accents }) =>
  shape(wall, 'M-6-6H6V2H-6z') + shade('M0-6H6V2H0z') + shape(accents[1], 'M-8.5-5 0-12l8.5 7z') + shade('M0-12 8.5-5H0z')

const tent: Draw = ({ wall, accents }) =>
  shape(wall, 'M-7-6H7V2H-7z') +
  shape(accents[0], 'M-7-6h2.8V2H-7zM-1.4-6h2.8V2h-2.8zM4.2-6H7V2H4.2z') +
  shape(accents[0], 'M0-13C-2-9-5-7-9-6H9C5-7 2-9 0-13z') +
  shade('M0-13C2-9 5-7 9-6H0z') +
  line(accents[1], 0.7, 'M0-13V-15.5')

const boat: Draw = ({ wall, accents, outline }) =>
  line(outline, 0.6, 'M0 0V-11') + shape(wall, 'M1-11 7-2H1z') + shape(accents[1], 'M-1-9-5-2h4z') + shape(outline, 'M-7-1H8L5 3H-4z')

const tower: Draw = ({ outline, wall, accents }) =>
  shape(wall, 'M-2-18H2V2H-2z') + shade('M0-18H2V2H0z') + shape(accents[0], 'M-5-11H5V-7H-5z') + shape(outline, 'M-3-18 0-22 3-18z')

const swings: Draw = ({ outline, wall, accents }) =>
  shape(wall, 'M-1.5-12h3V2h-3z') +
  line(outline, 0.4, 'M-8-13-11-5M-4-12-5-4M4-12 5-4M8-13 11-5') +
  [-11, -5, 5, 11].map((x) => circle(x, -4, 1.2, `fill="${accents[1]}"`)).join('') +
  shape(accents[0], 'M-10-13Q0-20 10-13 0-9-10-13z')

const slide: Draw = ({ outline, accents }) =>
  line(outline, 1, 'M-7 2V-13M-3 2V-13M-7-8h4M-7-3h4') + line(accents[0], 2.6, 'M-5-13C2-13 0-5 4-4S8 1 12 1')

const balloon: Draw = ({ outline, accents, wall }) =>
  line(outline, 0.5, 'M-4-9-2-3M4-9 2-3') +
  circle(0, -14, 7.5, `fill="${accents[1]}"`) +
  shape(accents[0], 'M0-21.5C-5-18-5-10 0-6.5 5-10 5-18 0-21.5z') +
  shape(wall, 'M-2.5-3h5V1h-5z')

const lanterns: Draw = ({ outline, accents }) =>
  line(outline, 0.6, 'M-9 2V-10M9 2V-10M-9-10Q0-5 9-10') +
  [-5, 0, 5].map((x) => circle(x, -6 + Math.abs(x) * -0.2, 1.7, `fill="${accents[0]}"`)).join('')

const gate: Draw = ({ wall, accents, outline }) =>
  shape(wall, 'M-9-9h4V2h-4zM5-9h4V2H5z') + shape(accents[0], 'M-10-13H10v4H-10z') + shape(outline, 'M-9-13-7-17l2 4zM5-13l2-4 2 4z')

const parking: Draw = ({ wall, accents, outline }) =>
  [-6, 0, 6]
    .map((x, index) => shape(accents[index % 2] ?? wall, `M${x - 2.3}-4h4.6V3h-4.6z`) + shape(outline, `M${x - 1.5}-2.5h3v2h-3z`))
    .join('')

/** Map drawings by the name of the place's image. The origin is on the ground below the object. */
export const placeDrawings: Partial<Record<string, Draw>> = {
  wheel,
  coaster,
  kitchen: house,
  shop: house,
  tent,
  stage: tent,
  carousel: tent,
  boat,
  tower,
  swings,
  slide,
  balloon,
  lanterns,
  gate,
  parking,
}
