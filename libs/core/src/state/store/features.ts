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

export const hasFeature = (flag?: AppFeature, features?: AppFeature[]): boolean => Boolean(flag && features?.includes(flag))
