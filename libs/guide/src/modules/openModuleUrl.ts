import type { ModuleLink } from '../records/TipboardModules'

/** For hosts that are web pages. Does nothing on phones. */
export function openModuleUrl(url: string, target: ModuleLink['target'] = '_self'): void {
  if (typeof window === 'undefined' || !window.location) return
  if (target === '_blank') window.open(url, '_blank', 'noopener,noreferrer')
  else window.location.assign(url)
}
