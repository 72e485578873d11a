import { Platform } from 'react-native'

/** For elements that are rendered but unavailable. Hides them from screen readers, in a browser also from the keyboard and the mouse. */
export const inertProps = (isInert: boolean) => ({ 'aria-hidden': isInert, ...(Platform.OS === 'web' && { inert: isInert }) })
