import { setForegroundInterval } from '@widgets/setForegroundInterval'
import { useEffect, useState } from 'react'

/** Returns the time in ms since 1970 and re-renders every second, for countdowns. */
export function useNowEachSecond(): number {
  const [now, setNow] = useState(Date.now)
  useEffect(() => setForegroundInterval(() => setNow(Date.now()), 1000), [])
  return now
}
