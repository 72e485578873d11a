import { AccessibilityInfo, Platform } from 'react-native'

/** Has a phone read something out. An iPhone first ends what it says: mostly it is naming the button that the guest has pressed. */
export function announce(text: string) {
  // a browser reads out by itself what is marked as an alert or as live
  if (Platform.OS !== 'web') AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })
}
