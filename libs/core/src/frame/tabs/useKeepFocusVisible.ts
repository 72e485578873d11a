import type { ViewProps } from 'react-native'

/** Only browsers need this, because guests use the Tab key there. */
export const useKeepFocusVisible = (): ViewProps => ({})
