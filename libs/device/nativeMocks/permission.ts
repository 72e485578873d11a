// Permission prompts. The guest allows everything.

import type { App } from './phone'

/** `part` is the name of this permission in the package's method names. */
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
