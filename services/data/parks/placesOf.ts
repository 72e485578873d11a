import { mapGrid } from '../../webMap/parkPlan'
import type { Park, Place } from './park'

/** Copies the park's places, except cameras, and spreads them along its paths. The result is always the same. */
function copies(park: Park, count: number): Place[] {
  const models = park.places.filter(({ kind }) => kind !== 'camera')
  const ways = mapGrid(park).flatMap((row, y) =>
    row.flatMap((isWay, x) => (isWay && Math.hypot(x - 50, y - 50) < 48 ? [[x + 0.5, y + 0.5] as Place['at']] : [])),
  )
  return Array.from({ length: count }, (_, index) => {
    const model = models[index % models.length]!
    const number = 2 + Math.floor(index / models.length)
    return {
      ...model,
      id: `${model.id}-${number}`,
      name: `${model.name} ${number}`,
      at: ways[Math.floor((index * ways.length) / count)]!,
    }
  })
}

/** With MANY_PLACES=1, each park has a thousand places, to test the app's performance. */
export const placesOf = (park: Park) =>
  process.env.MANY_PLACES ? [...park.places, ...copies(park, 1000 - park.places.length)] : park.places
