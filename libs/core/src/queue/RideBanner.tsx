import { RemoteImage } from '@widgets/RemoteImage'
import type { TandriAttraction, TandriReservation } from './tandriResources'

/** The banner image of a ride. */
export function RideBanner({ ride: { data, links } }: { ride: TandriAttraction | TandriReservation }) {
  const banner = data.images?.tandri_banner?.[0]?.href || links?.attraction_thumb
  return banner ? <RemoteImage source={banner} className="h-[180px] w-full" /> : null
}
