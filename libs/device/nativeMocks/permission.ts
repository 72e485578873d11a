// Permissions. The guest allows everything that the app asks for.

import type { App } from './phone'

/** `part` is how the package calls this permission in its methods: "Foreground" for `getForegroundPermissionsAsync`. */
export function permission({ system, persisted: { allowed }, setState }: App, kind: string, part = '') {
  const getStatus = () => {
    const granted = allowed.has(kind)
    return { granted, status: granted ? 'granted' : 'undetermined', canAskAgain: true, expires: 'never' }
  }
  return {
    [`get${part}PermissionsAsync`]: async () => getStatus(),
    async [`request${part}PermissionsAsync`]() {
      if (!allowed.has(kind)) {
        // the prompt covers the app
        setState(system === 'ios' ? 'inactive' : 'background')
        allowed.add(kind)
        setState('active')
      }
      return getStatus()
    },
  }
}
