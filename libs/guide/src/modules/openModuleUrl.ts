import type { ModuleLink } from '../records/TipboardModules'

/** For a host that is a web page. A phone has no window to open it in. */
export function openModuleUrl(address: string, target: ModuleLink['target'] = '_self'): void {
  if (typeof window === 'undefined' || !window.location) return
  if (target === '_blank') window.open(address, '_blank', 'noopener,noreferrer')
  else window.location.assign(address)
}
