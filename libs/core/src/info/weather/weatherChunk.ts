// The weather components in one chunk, for customers that have a mountain.

export { InfoTextCondition } from './InfoTextCondition'
export { LargeTextCondition } from './LargeTextCondition'
export { MountainReportAdminView } from './MountainReportAdminView'
export { MountainStatusCard } from './MountainStatusCard'
export { WeatherHomeCard } from './WeatherHomeCard'
