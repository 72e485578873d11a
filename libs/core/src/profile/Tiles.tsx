import type { ColourKey } from '@core/brand/colours'
import { processColour } from '@core/brand/colours'
import { useZuActivePalette } from '@core/brand/palettes'
import { APPLINK_BASE_URL } from '@core/ui/ways/applinkUrl'
import { isWebAddress } from '@core/ui/ways/isWebAddress'
import { useHandleDeepLink } from '@core/ui/ways/useHandleDeepLink'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { type ProfileTile, useProfileOverrides } from './profileOverrides'
import { Tile } from './Tile'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    Tiles: TilesProps
  }
}

type TilesProps = { style?: StyleProp<ViewStyle>; verticalSpacing?: number }

const usualTiles: ProfileTile[] = [
  { title: 'PASSES & VOUCHERS', colour: '#30654A', applink: `${APPLINK_BASE_URL}/venue/HX_HXA/tickets` },
  { title: 'PREFERENCES', colour: '#D55C2D', applink: `${APPLINK_BASE_URL}/venue/ORQ_VKL/me/preferences` },
]

/** How many stand in each row, by how many there are. Other numbers have no layout. */
const rowsOf: Record<number, number[]> = { 2: [2], 3: [3], 4: [2, 2], 5: [2, 3], 6: [3, 3] }

/** The large buttons of the profile, as the brand lists them. */
export function Tiles({ style, verticalSpacing }: TilesProps) {
  const { profileTiles = usualTiles } = useProfileOverrides()
  const palette = useZuActivePalette()
  const follow = useHandleDeepLink()
  const colourOf = (key?: ColourKey) => (key ? (processColour(palette, key) ?? key) : undefined)
  const rows = rowsOf[profileTiles.length] ?? []
  const [above, below] = rows.length > 1 ? [24, 48] : [40, 40]
  const room = rows.length ? { paddingTop: verticalSpacing ?? above, paddingBottom: verticalSpacing ?? below } : undefined
  return (
    <View testID="tiles-container" style={[room, style]}>
      {rows.map((size, row) => {
        const start = row ? (rows[0] ?? 0) : 0
        return (
          <View key={start} className="flex-row px-3">
            {profileTiles.slice(start, start + size).map((tile) => (
              <Tile
                key={tile.title}
                title={tile.title}
                backgroundColor={colourOf(tile.colour) ?? '#000000'}
                iconColour={colourOf(tile.iconColour) ?? '#FFFFFF'}
                textColor={colourOf(tile.textColour)}
                borderColor={tile.borderColour}
                borderWidth={tile.borderWidth}
                iconKey={tile.iconKey}
                iconURL={isWebAddress(tile.icon) ? tile.icon : undefined}
                style={{ height: 100 }}
                onPress={() => tile.applink && follow(tile.applink)}
              />
            ))}
          </View>
        )
      })}
    </View>
  )
}
