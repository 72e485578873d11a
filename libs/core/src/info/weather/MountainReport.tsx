import { useAppSelector } from '@core/state/store/store'
import { useTimedSelector } from '@core/state/time/useTimedSelector'
import { HomeCardHeader } from '@core/ui/HomeCardHeader'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { View } from 'react-native'
import { selectIsSnowReportAdmin } from '../adminPermissions'
import { selectConditionsData } from '../conditions'
import { MountainReportAdminView } from './MountainReportAdminView'
import { useWeatherLook, type WeatherLook } from './useWeatherLook'
import { getMountainReportPreview } from './weatherTexts'

type MountainReportProps = { isDark: boolean; backgroundColour?: string; onPress: () => void }

/** The snow report. The venue's staff see a button for editing it instead. */
export function MountainReport({ isDark, backgroundColour, onPress }: MountainReportProps) {
  const look = useWeatherLook(isDark, backgroundColour)
  const isAdmin = useTimedSelector(selectIsSnowReportAdmin)
  return (
    <View>
      <HomeCardHeader textId="MountainReport" element="weatherCardHeader" tintColour={look.tint} on={look.surface} onPress={onPress} />
      <View className="px-4 py-2">
        {isAdmin ? (
          <MountainReportAdminView isDark={isDark} backgroundColour={backgroundColour} />
        ) : (
          <MountainReportBody look={look} onPress={onPress} />
        )}
      </View>
    </View>
  )
}

function MountainReportBody({ look: { surface, textComponent }, onPress }: { look: WeatherLook; onPress: () => void }) {
  const preview = getMountainReportPreview(useAppSelector(selectConditionsData))
  return (
    <PressableScale accessibilityRole="button" pressedOpacity={0.9} onPress={onPress} className="min-h-11 justify-center">
      {preview ? (
        <ZuText component={textComponent} element="offlineMessageDesc" text={preview} on={surface} />
      ) : (
        <ZuText
          component={textComponent}
          element="mountainReportPlaceholder"
          textId="TapToViewDetails"
          on={surface}
          style={{ textAlign: 'center' }}
        />
      )}
    </PressableScale>
  )
}
