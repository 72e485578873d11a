import { ScreenMotion } from './ScreenMotion'

/** Screens draw their own heads unless a route says otherwise. */
export const stackDefaults = { screenOptions: { headerShown: false }, screenLayout: ScreenMotion }
