import { Boundary } from '@core/ui/Boundary'
import type { PropsWithChildren } from 'react'
import { FailedScreen } from './FailedScreen'

type ScreenBoundaryProps = PropsWithChildren<{
  name: string
  /** a head or a tab bar leads out of the screen, whatever becomes of that */
  hasWayOut?: boolean
}>

/** A screen that fails says so in its own place: tabs, bars and all other screens go on. */
export const ScreenBoundary = ({ name, hasWayOut = false, children }: ScreenBoundaryProps) => (
  <Boundary
    context="screen_failed"
    place={name}
    instead={(again, mend) => <FailedScreen onReturn={again} onPress={mend} hasWayOut={hasWayOut} />}
  >
    {children}
  </Boundary>
)
