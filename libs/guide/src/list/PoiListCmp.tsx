import type { PoiListProps } from './PoiListProps'

export function PoiListCmp(_: PoiListProps) {
  return null
}
