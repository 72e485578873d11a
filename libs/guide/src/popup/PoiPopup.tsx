import type { PoiPopupProps } from './PoiPopupProps'

export function PoiPopup(_: PoiPopupProps) {
  return null
}
