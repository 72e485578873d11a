import { ScreenErrorBoundary } from './ScreenErrorBoundary'
import { ScreenTransition, type ScreenTransitionProps } from './ScreenTransition'

// the navigator calls this as a plain function, so it must not use hooks
const screenLayout = ({ children, ...screen }: ScreenTransitionProps) => (
  <ScreenTransition {...screen}>
    <ScreenErrorBoundary name={screen.route.name} hasHeaderOrTabs={screen.options.headerShown}>
      {children}
    </ScreenErrorBoundary>
  </ScreenTransition>
)

/** Screens render their own headers, unless their options say otherwise. */
export const stackDefaults = { screenOptions: { headerShown: false }, screenLayout }

/** For stacks without the gesture to swipe back. */
export const withoutSwipeBack = { screenOptions: { headerShown: false, gestureEnabled: false }, screenLayout }
