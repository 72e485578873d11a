import type { WebcamPoi } from '@core/points/webcams'
import { attributeValueLabel } from '@events/attributeValueLabel'
import { fullSizeImageUrl } from '@events/eventImages'
import { RemoteImage } from '@widgets/RemoteImage'
import { Text, View } from 'react-native'
import { textOn } from './readableColours'

type Tag = WebcamPoi['tags'][number]

const orderOf = ({ displayOrder }: Tag) => Number.parseInt(displayOrder ?? '', 10) || 0

const iconOf = ({ icons }: Tag) => fullSizeImageUrl((icons as { src?: string }[] | undefined)?.[0])

/** The attributes of a webcam, each in a row, and its description. */
export function WebcamDetails({ poi, surface }: { poi: WebcamPoi; surface: string }) {
  const attributes = poi.tags.filter(({ uiVisible }) => uiVisible !== false).sort((a, b) => orderOf(a) - orderOf(b))
  const labelStyle = { color: textOn(surface, '#6B7280', '#4B5563', '#D1D5DB') }
  const valueStyle = { color: textOn(surface, '#111827') }
  const size = 'text-[14px] leading-[20px]'
  return (
    <>
      {attributes.map((attribute, index) => {
        const icon = iconOf(attribute)
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: labels may repeat
          <View key={index} className="flex-row items-center gap-3">
            {icon && <RemoteImage source={icon} fit="contain" placeholder="none" className="h-5 w-5 opacity-50" />}
            <Text className={`flex-1 font-inter ${size}`} style={labelStyle}>
              {attribute.label}
            </Text>
            <Text className={`shrink font-inter-bold ${size}`} style={valueStyle}>
              {attribute.valueLabel || attributeValueLabel(attribute)}
            </Text>
          </View>
        )
      })}
      {poi.description && (
        <Text className={`font-inter ${size}`} style={labelStyle}>
          {poi.description}
        </Text>
      )}
    </>
  )
}
