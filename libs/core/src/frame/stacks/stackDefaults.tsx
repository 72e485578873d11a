import { ScreenErrorBoundary } from './ScreenErrorBoundary'
import { ScreenMotion, type ScreenMotionProps } from './ScreenMotion'

// the navigator calls it as a function, which could not have hooks of its own
const screenLayout = ({ children, ...screen }: ScreenMotionProps) => (
  <ScreenMotion {...screen}>
    <ScreenErrorBoundary name={screen.route.name} hasWayOut={screen.options.headerShown}>
      {children}
    </ScreenErrorBoundary>
  </ScreenMotion>
)

/** Screens draw their own heads unless a route says otherwise. */
export const stackDefaults = { screenOptions: { headerShown: false }, screenLayout }

/** For a stack in which a swipe does not lead back. */
export const withoutSwipeBack = { screenOptions: { headerShown: false, gestureEnabled: false }, screenLayout }
