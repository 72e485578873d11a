import { supportsBackgroundTasks } from '@device/background'

export type AppFeature =
  | 'LOGIN'
  | 'EDIT_ACCOUNT'
  | 'VENUE_HOURS'
  | 'EXPERIENCE'
  | 'APP_CONFIG'
  | 'INFO'
  | 'WEBCAMS'
  | 'EVENTS'
  | 'STORE'
  | 'PLAN'
  | 'TIPBOARD'
  | 'MIRVALO'
  | 'WEATHER'
  | 'VEVEDEDU'

const backgroundFeatures: AppFeature[] = ['VEVEDEDU']

/** Removes the features that need background location where the app cannot run in the background, as in a browser. */
export const supportedFeatures = (features: AppFeature[]) =>
  supportsBackgroundTasks() ? features : features.filter((feature) => !backgroundFeatures.includes(feature))

export const hasFeature = (flag?: AppFeature, features?: AppFeature[]): boolean => Boolean(flag && features?.includes(flag))
