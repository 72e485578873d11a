import { dedupe } from '@core/state/store/dedupe'
import { describeFailure } from '@core/state/store/describeFailure'
import { getItem, setItem } from '@device/keyValue'
import { backgroundState } from './backgroundState'
import { recalculateRegisteredGeofencesAsync } from './persistedGeofences'

export const GEOFENCE_RECALCULATION_LAST_RUN_AT = 'geofence-recalculation-last-run-at'

const minIntervalMs = 10_000

/** Selects and registers the geofences again, at most every ten seconds: the phone may report many events in a row. */
export const recalculateGeofencesFromBackgroundEvent = (reason: 'dynamic' | 'outside-dynamic'): Promise<void> =>
  dedupe('geofence recalculation', async () => {
    const last = backgroundState.recalculatedAt || Number(await getItem(GEOFENCE_RECALCULATION_LAST_RUN_AT).catch(() => 0))
    const elapsed = Date.now() - last
    // negative if the phone's clock was set back
    if (elapsed >= 0 && elapsed < minIntervalMs) return
    backgroundState.recalculatedAt = Date.now()
    await setItem(GEOFENCE_RECALCULATION_LAST_RUN_AT, String(backgroundState.recalculatedAt)).catch(() => {})
    try {
      await recalculateRegisteredGeofencesAsync()
    } catch (error) {
      console.warn(`[BackgroundGeofencing] ${reason} recalculate failed`, describeFailure(error))
    }
  })
