import { setStringAsync } from 'expo-clipboard'

/** Returns false if the text could not be copied. */
export const copyText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false)
