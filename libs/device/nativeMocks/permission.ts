// Permission prompts. The guest allows everything.

import type { App } from './phone'

/** `part` is the name of this permission in the package's method names. */
export function permission({ system, kept: { allowed }, turn }: App, kind: string, part = '') {
  const getStatus = () => {
    const granted = allowed.has(kind)
    return { granted, status: granted ? 'granted' : 'undetermined', canAskAgain: true, expires: 'never' }
  }
  return {
    [`get${part}PermissionsAsync`]: async () => getStatus(),
    async [`request${part}PermissionsAsync`]() {
      if (!allowed.has(kind)) {
        // the prompt covers the app
        turn(system === 'ios' ? 'inactive' : 'background')
        allowed.add(kind)
        turn('active')
      }
      return getStatus()
    },
  }
}
