import { setForegroundInterval } from '@widgets/setForegroundInterval'
import { useEffect, useState } from 'react'

/** The time in ms since 1970, new every second: for what counts down. */
export function useNowEachSecond(): number {
  const [now, setNow] = useState(Date.now)
  useEffect(() => setForegroundInterval(() => setNow(Date.now()), 1000), [])
  return now
}
