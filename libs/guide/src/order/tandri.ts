import type { TipboardPoi } from '../records/TipboardPoi'

export const poiHasTandri = ({ tandri }: TipboardPoi) =>
  Boolean(tandri?.attractionId || tandri?.actions?.length || tandri?.attractionState || tandri?.productState)

export const anyPoiHasTandri = (pois: TipboardPoi[]) => pois.some(poiHasTandri)

/** 2: the virtual queue has a time available now; 1: it has none now; 0: its state is unknown, or it does not include the place. */
export function poiTandriScore({ tandri }: TipboardPoi): 0 | 1 | 2 {
  if (!tandri?.attractionState) return 0
  return tandri.attractionState === 'now' && tandri.productState === 'available' ? 2 : 1
}
