import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation'

/** Locks the app to portrait if `allowed` is false. Never rejects. */
export async function allowRotation(allowed: boolean): Promise<void> {
  try {
    await (allowed ? unlockAsync() : lockAsync(OrientationLock.PORTRAIT_UP))
  } catch {
    // the orientation of a resizable window cannot be locked
  }
}
