import { ErrorBoundary } from '@core/ui/ErrorBoundary'
import type { PropsWithChildren } from 'react'
import { FailedScreen } from './FailedScreen'

type ScreenBoundaryProps = PropsWithChildren<{
  name: string
  /** a head or a tab bar leads out of the screen, whatever becomes of that */
  hasWayOut?: boolean
}>

/** A screen that fails says so in its own place: tabs, bars and all other screens go on. */
export const ScreenErrorBoundary = ({ name, hasWayOut = false, children }: ScreenBoundaryProps) => (
  <ErrorBoundary
    context="screen_failed"
    place={name}
    fallback={(retry, recover) => <FailedScreen onReturn={retry} onPress={recover} hasWayOut={hasWayOut} />}
  >
    {children}
  </ErrorBoundary>
)
