import { type LocationObject, Accuracy as PackageAccuracy } from 'expo-location'
import type { Accuracy, Position } from './location'

export const accuracies: Record<Accuracy, PackageAccuracy> = {
  balanced: PackageAccuracy.Balanced,
  high: PackageAccuracy.High,
  highest: PackageAccuracy.Highest,
}

/** iOS reports unknown values as -1. */
const known = (value: number | null) => (value === null || value < 0 ? null : value)

export function toPosition({ coords, timestamp }: LocationObject): Position {
  return {
    latitude: coords.latitude,
    longitude: coords.longitude,
    accuracy: known(coords.accuracy),
    altitude: coords.altitude,
    heading: known(coords.heading),
    speed: known(coords.speed),
    time: timestamp,
  }
}
