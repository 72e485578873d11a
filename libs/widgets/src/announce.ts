import { AccessibilityInfo, Platform } from 'react-native'

/** Announces a text on phones. iOS waits for the current announcement to end, usually the name of the pressed button. */
export function announce(text: string) {
  // browsers announce alerts and live regions automatically
  if (Platform.OS !== 'web') AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })
}
