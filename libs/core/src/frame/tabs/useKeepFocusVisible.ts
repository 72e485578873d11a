import type { ViewProps } from 'react-native'

/** A phone has no keyboard that steps from one button to the next. */
export const useKeepFocusVisible = (): ViewProps => ({})
