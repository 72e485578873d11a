import '../global.css'
import { ExperienceApp } from '@core/index'
import { appConfig } from './appConfig'
import { brandRegistry } from './brandRegistry'
import { builtInFiles } from './builtInFiles'
import { venuePackages } from './venuePackages'

const venues = venuePackages.map(({ venue }) => venue)

export const App = () => (
  <ExperienceApp config={appConfig} brandRegistry={brandRegistry} availableVenues={venues} builtInFiles={builtInFiles} />
)
