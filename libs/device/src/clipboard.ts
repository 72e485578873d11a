import { setStringAsync } from 'expo-clipboard'

/** false: the text could not be copied. */
export const copyText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false)
