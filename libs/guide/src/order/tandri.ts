import type { TipboardPoi } from '../records/TipboardPoi'

export const poiHasTandri = ({ tandri }: TipboardPoi) =>
  Boolean(tandri?.attractionId || tandri?.actions?.length || tandri?.attractionState || tandri?.productState)

export const anyPoiHasTandri = (pois: TipboardPoi[]) => pois.some(poiHasTandri)

/** 2: the virtual queue has a time available now; 1: it includes the place; 0: it does not. */
export function poiTandriScore({ tandri }: TipboardPoi): 0 | 1 | 2 {
  if (!tandri?.attractionState) return 0
  return tandri.attractionState === 'now' && tandri.productState === 'available' ? 2 : 1
}
