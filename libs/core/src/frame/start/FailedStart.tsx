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
 * Replaces the whole app if a newer version of the site has replaced its code. New guests see it only when they leave the first
 * onboarding step. It is part of the first chunk, so it must not import more than that step does.
 */
export function FailedStart({ config, brandRegistry, availableVenues, staleChunk }: ExperienceAppProps & { staleChunk: StaleChunkError }) {
  const { pressed, finish } = useFirstStep()
  useEffect(() => {
    if (!pressed) return
    closeSignInWindow()
    finish()
  }, [pressed, finish])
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
        <PrimaryButton buttonLabelId="TryAgain" onClick={staleChunk.reloadPage} backgroundColour="transparent" />
      </View>
    </BrandShell>
  )
}
