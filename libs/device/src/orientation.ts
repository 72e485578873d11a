import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation'

/** false: upright again. Never fails. */
export async function allowRotation(allowed: boolean): Promise<void> {
  try {
    await (allowed ? unlockAsync() : lockAsync(OrientationLock.PORTRAIT_UP))
  } catch {
    // a window that can be resized obeys nobody
  }
}
