import { useEffect, useState } from 'react'
import { Text, View } from 'react-native'

const textDelayMs = 200

/** Works without a brand. In browsers, the spinner of public/index.html shows above the text until `BrandShell` hides it. */
export function LoadingView() {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), textDelayMs)
    return () => clearTimeout(timer)
  }, [])
  if (!isLate) return null
  return (
    <View className="flex-1 items-center justify-center">
      <Text className="text-[16px] leading-[24px] text-g2 web:text-white">Loading…</Text>
    </View>
  )
}
