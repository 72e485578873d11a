import { worksWhileClosed } from '@device/background'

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

const whileClosed: AppFeature[] = ['VEVEDEDU']

/** Of a build's features those that work here: a browser follows nobody whose phone is in the pocket. */
export const featuresHere = (features: AppFeature[]) =>
  worksWhileClosed() ? features : features.filter((feature) => !whileClosed.includes(feature))

export const hasFeature = (flag?: AppFeature, features?: AppFeature[]): boolean => Boolean(flag && features?.includes(flag))
