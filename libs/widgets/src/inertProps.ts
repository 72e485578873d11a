import { Platform } from 'react-native'

/** For what is drawn but not to be had: nobody presses it, steps into it or has it read to him. */
export const inertProps = (isAway: boolean) => ({ 'aria-hidden': isAway, ...(Platform.OS === 'web' && { inert: isAway }) })
