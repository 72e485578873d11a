import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { ZuText } from '@core/ui/ZuText'
import { useNow } from '@events/times/now'
import { PressableScale } from '@widgets/PressableScale'
import { PlayIcon } from 'phosphor-react-native/src/icons/Play'
import { StopIcon } from 'phosphor-react-native/src/icons/Stop'
import { View } from 'react-native'
import { selectVevEdeduTrackingConfig, setTrackingStateVevEdedu } from './vevEdedu'

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** Formats a duration as hours and minutes, rounded to the nearest minute. */
export function formatTrackedTime(seconds: number): string {
  const minutes = Math.round(Math.round(seconds) / 60)
  return `${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`
}

const secondsSinceMidnight = (now: Date) => (now.getTime() - new Date(now).setHours(0, 0, 0, 0)) / 1000

/** Home card that starts and stops trail tracking. */
export function VevEdeduHomeCard({ testID }: { testID?: string }) {
  const dispatch = useAppDispatcher()
  const { isRecording, durationSeconds } = useAppSelector(selectVevEdeduTrackingConfig)
  const now = useNow()
  // tracking may have started the day before
  const recordingSecondsToday = Math.min(durationSeconds, secondsSinceMidnight(now))
  const Icon = isRecording ? StopIcon : PlayIcon
  return (
    <View testID={testID} className="min-h-[180px] w-full justify-between bg-white px-4 pt-6 pb-4">
      <View className="gap-1">
        <ZuText component="VevEdeduCard" element="main" textId={isRecording ? 'LiveTracking' : 'ReadyToShred'} />
        {isRecording ? (
          <ZuText
            component="VevEdeduCard"
            element="secondary"
            textId="TimeTrackedToday"
            textAddOn={formatTrackedTime(recordingSecondsToday)}
          />
        ) : (
          <ZuText component="VevEdeduCard" element="secondary" textId="Terrain3dAndTracking" />
        )}
      </View>
      <PressableScale
        accessibilityRole="button"
        onPress={() => dispatch(setTrackingStateVevEdedu(!isRecording))}
        className="min-h-12 flex-row items-center justify-center gap-2 rounded-xl bg-[#D55C2D]"
      >
        <Icon size={20} weight="fill" color="#FFFFFF" />
        <ZuText component="VevEdeduCard" element="buttonText" textId={isRecording ? 'StopTracking' : 'StartTracking'} />
      </PressableScale>
    </View>
  )
}
