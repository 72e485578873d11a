import { ExperienceApp } from '@core/index'
import { appConfig } from './appConfig'
import { brandRegistry } from './brandRegistry'
import { venues } from './venues'

export const App = () => <ExperienceApp config={appConfig} brandRegistry={brandRegistry} availableVenues={venues} />
