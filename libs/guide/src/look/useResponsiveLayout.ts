import { useWindowDimensions } from 'react-native'

const WIDE_BREAKPOINT_PX = 1024

export function useResponsiveLayout() {
  const { width, height } = useWindowDimensions()
  return { isWide: width >= WIDE_BREAKPOINT_PX, width, height }
}
