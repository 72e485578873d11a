import type { RootState } from '@core/frame/createAppStore'

/** Hands the session to the tasks that run without the store. No such task runs yet, so nothing leaves the store. */
export async function syncBackgroundAuthStorage(_state: RootState): Promise<void> {}
