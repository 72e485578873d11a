import type { StaleChunkError } from '@core/brand/lazyComponent'
import { h4Semibold } from '@core/brand/typeScale'
import PrimaryButton from '@core/ui/PrimaryButton'
import { ZuText } from '@core/ui/ZuText'
import { useFirstStep } from '@core/welcome/firstStepContext'
import { closeSignInWindow } from '@device/signInWindow'
import { useEffect } from 'react'
import { View } from 'react-native'
import { BrandShell } from './BrandShell'
import type { ExperienceAppProps } from './ExperienceApp'

/**
 * In the place of the whole app. A new guest reads the first step of the welcome until he wants to go on.
 * It comes with every start, so it draws no more than the first step does.
 */
export function FailedStart({ config, brandRegistry, availableVenues, lost }: ExperienceAppProps & { lost: StaleChunkError }) {
  const { pressed, leave } = useFirstStep()
  useEffect(() => {
    if (!pressed) return
    closeSignInWindow()
    leave()
  }, [pressed, leave])
  return (
    <BrandShell config={config} brandRegistry={brandRegistry} venues={availableVenues}>
      <View accessibilityRole="alert" className="flex-1 justify-center bg-canvas">
        <ZuText
          component="FailedScreen"
          element="title"
          brandClassName={`${h4Semibold} text-textPrimary`}
          textId="DataUnavailable"
          style={{ textAlign: 'center' }}
        />
        <PrimaryButton buttonLabelId="TryAgain" onClick={lost.reloadPage} backgroundColour="transparent" />
      </View>
    </BrandShell>
  )
}
