import type { TipboardPoi } from '../records/TipboardPoi'

export const poiHasTandri = ({ tandri }: TipboardPoi) =>
  Boolean(tandri?.attractionId || tandri?.actions?.length || tandri?.attractionState || tandri?.productState)

export const anyPoiHasTandri = (pois: TipboardPoi[]) => pois.some(poiHasTandri)

/** 2: the virtual queue gives a time now; 1: it knows the place; 0: it has nothing to say. */
export function poiTandriScore({ tandri }: TipboardPoi): 0 | 1 | 2 {
  if (!tandri?.attractionState) return 0
  return tandri.attractionState === 'now' && tandri.productState === 'available' ? 2 : 1
}
