import { ExperienceApp } from '@core/index'
import { allowRotation } from '@device/orientation'
import { useEffect } from 'react'
import { appConfig } from './appConfig'
import { brandRegistry } from './brandRegistry'
import { builtInFiles } from './builtInFiles'
import { venuePackages } from './venuePackages'

const venues = venuePackages.map(({ venue }) => venue)

export function App() {
  // Android forgets it with the window, and had none to hold when a push started the script
  useEffect(() => void allowRotation(false), [])
  return <ExperienceApp config={appConfig} brandRegistry={brandRegistry} availableVenues={venues} builtInFiles={builtInFiles} />
}
