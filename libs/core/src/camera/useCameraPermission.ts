import { onAppState } from '@device/appState'
import { askPermission, checkPermission, type Permission } from '@device/permission'
import { useEffect, useState } from 'react'

/** Whether the app may use the camera, once that is known, and the two ways to get leave. */
export function useCameraPermission() {
  const [permission, setPermission] = useState<Permission>()
  useEffect(() => {
    async function read() {
      const now = await checkPermission('camera')
      // a browser that cannot tell says "askable" even while the camera runs
      setPermission((before) => (before === 'granted' ? before : now))
    }
    read()
    // the guest may come back from the phone's settings
    return onAppState((now) => {
      if (now === 'active') read()
    })
  }, [])

  const ask = async () => setPermission(await askPermission('camera'))
  return { permission, ask }
}
