import { useEffect, useState } from 'react'
import { Text, View } from 'react-native'

/** what is there sooner needs no word about it */
const loaderDelayMs = 200

/** Stands before any brand is known, in a browser under the wheel of the page itself (public/index.html). */
export function LoadingView() {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), loaderDelayMs)
    return () => clearTimeout(timer)
  }, [])
  if (!isLate) return null
  return (
    <View className="flex-1 items-center justify-center">
      <Text className="text-[16px] leading-[24px] text-g2 web:text-white">Loading…</Text>
    </View>
  )
}
