import { Alert } from 'react-native'

/** `cancel`: iOS and browsers show this choice in another style. In browsers, the Escape key selects it, too. */
export type Choice = { text: string; cancel?: boolean }

/** Resolves with the index of the pressed choice. Android shows at most three choices. */
export function alert(title: string, message?: string, choices: Choice[] = []): Promise<number> {
  const shown: Choice[] = choices.length > 0 ? choices : [{ text: 'OK' }]
  return new Promise((resolve) => {
    const buttons = shown.map(({ text, cancel }, index) => ({
      text,
      style: cancel ? ('cancel' as const) : ('default' as const),
      onPress: () => resolve(index),
    }))
    Alert.alert(title, message, buttons)
  })
}
