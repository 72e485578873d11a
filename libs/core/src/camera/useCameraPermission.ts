import { onAppState } from '@device/appState'
import { askPermission, checkPermission, type Permission } from '@device/permission'
import { useEffect, useState } from 'react'

/** Returns the camera permission, undefined until it is known, and a function that asks for it. */
export function useCameraPermission() {
  const [permission, setPermission] = useState<Permission>()
  useEffect(() => {
    async function read() {
      const now = await checkPermission('camera')
      // in browsers that cannot read the permission, `checkPermission` returns "askable" even while the camera runs
      setPermission((before) => (before === 'granted' ? before : now))
    }
    read()
    // the guest may have changed the permission in the phone's settings
    return onAppState((now) => {
      if (now === 'active') read()
    })
  }, [])

  const ask = async () => setPermission(await askPermission('camera'))
  return { permission, ask }
}
