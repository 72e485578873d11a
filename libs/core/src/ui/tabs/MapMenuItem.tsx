import type { IconComponent } from '@core/brand/Icons'
import { ZuText } from '@core/ui/ZuText'
import { Image, View } from 'react-native'
import threeDimensions from '../../../assets/map_view_3d.webp'
import tracking from '../../../assets/map_view_sk.webp'
import trails from '../../../assets/map_view_trail_maps_pdf.webp'
import interactive from '../../../assets/map_view_webmaps.webp'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    MapMenuItem: MapMenuItemProps
  }
}

const previews: Record<string, typeof interactive> = { TrailsMap: trails, ARMap: threeDimensions, TrailTracking: tracking }

type MapMenuItemProps = {
  /** the kind of map; also its text id */
  nameId: string
  Icon: IconComponent
  /** border colour */
  colour: string
  width: number
  /** the guest chose this map type last, even if another screen is open now; only brands' own items use this */
  isActive?: boolean
}

/** An entry of the map menu above the legacy tab bar. The floating bar has `FloatingMapMenuCards` instead. */
export function MapMenuItem({ nameId, Icon, colour, width }: MapMenuItemProps) {
  return (
    <View className="items-center gap-1">
      <View className="h-16 items-center justify-center overflow-hidden rounded-xl border-4" style={{ width, borderColor: colour }}>
        <Image
          source={previews[nameId] ?? interactive}
          resizeMode="cover"
          style={{ position: 'absolute', width: '100%', height: '100%' }}
        />
        <View className="rounded-full bg-black/60 p-1.5">
          <Icon width={36} height={36} color="#FFFFFF" />
        </View>
      </View>
      <ZuText component="MapMenuScreen" element="screenNameInactive" textId={nameId} />
    </View>
  )
}
