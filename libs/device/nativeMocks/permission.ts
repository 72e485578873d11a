// The system's questions to the guest, who allows everything.

import type { App } from './phone'

/** `part` is what the package calls this one in its methods. */
export function permission({ system, kept: { allowed }, turn }: App, kind: string, part = '') {
  const answer = () => {
    const granted = allowed.has(kind)
    return { granted, status: granted ? 'granted' : 'undetermined', canAskAgain: true, expires: 'never' }
  }
  return {
    [`get${part}PermissionsAsync`]: async () => answer(),
    async [`request${part}PermissionsAsync`]() {
      if (!allowed.has(kind)) {
        // the question lies over the app
        turn(system === 'ios' ? 'inactive' : 'background')
        allowed.add(kind)
        turn('active')
      }
      return answer()
    },
  }
}
