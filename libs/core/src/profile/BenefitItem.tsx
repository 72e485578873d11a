import type { IconComponent } from '@core/brand/Icons'
import { useZuActivePalette } from '@core/brand/palettes'
import { useFirstColour } from '@core/brand/useLook'
import { iconColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'

type BenefitItemProps = { Icon: IconComponent; iconColor: string; iconWidth?: number; iconHeight?: number; textId: string }

/** One benefit of having an account. */
export function BenefitItem({ Icon, iconColor, iconWidth = 24, iconHeight = 24, textId }: BenefitItemProps) {
  const { canvas, primary } = useZuActivePalette()
  const colour = useFirstColour(iconColor, 'highlight') ?? primary
  return (
    <View className="flex-row items-center gap-4 px-4 py-2">
      {/* the wrapper keeps long texts from shrinking the icon in a browser */}
      <View>
        <Icon width={iconWidth} height={iconHeight} color={iconColourOn(canvas, colour, primary)} />
      </View>
      <ZuText component="Profile" element="benefitText" textId={textId} on={canvas} style={{ flexShrink: 1 }} />
    </View>
  )
}
