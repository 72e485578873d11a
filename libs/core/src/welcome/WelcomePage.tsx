import { useZuComponents } from '@core/brand/components'
import { useZuActivePalette } from '@core/brand/palettes'
import { useResolveText } from '@core/brand/texts'
import { ONBOARDING_HERO_HEIGHT } from '@core/ui/OnboardingSvgHeader'
import { ZuText } from '@core/ui/ZuText'
import { LiveRegion } from '@widgets/LiveRegion'
import type { ReactNode, Ref } from 'react'
import { Animated, Image, type ImageSourcePropType, KeyboardAvoidingView, ScrollView, View } from 'react-native'
import { OnboardingStepActions } from './OnboardingStepActions'
import { type OnboardingContextValue, OnboardingProvider } from './onboardingContext'
import type { OnboardingStep } from './onboardingStep'
import { StepProgressBar } from './StepProgressBar'

/** By how much the text overlaps the bottom of the image. */
const overlap = 112

type WelcomePageProps = {
  step: OnboardingStep
  /** starts at 1 */
  number: number
  count: number
  /** image of the next step, to preload */
  nextImage?: ImageSourcePropType
  /** opacity of the title, progress and content; the image and the buttons do not fade */
  opacity: Animated.Value
  scrollRef?: Ref<ScrollView>
  flow: Pick<OnboardingContextValue, 'value' | 'setValue' | 'isBusy' | 'onContinue' | 'onSkip' | 'onFinal'>
}

/** One onboarding step. Needs only the brand, no store. */
export function WelcomePage({ step, number, count, nextImage, opacity, scrollRef, flow }: WelcomePageProps) {
  const { highlight } = useZuActivePalette()
  const { value, setValue } = flow
  const title = [useResolveText()(step.titleId), step.titleAddOn].filter(Boolean).join(' ')
  const isInactive = Boolean(step.buttonInactive) && value === ''
  return (
    <KeyboardAvoidingView behavior="padding" className="flex-1 bg-white">
      <OnboardingProvider value={{ ...flow, inactive: isInactive, isFinalStep: number >= count }}>
        <ScrollView
          ref={scrollRef}
          bounces={false}
          keyboardShouldPersistTaps="handled"
          className="flex-1"
          contentContainerStyle={{ flexGrow: 1 }}
        >
          <Hero image={step.imagePath} nextImage={nextImage}>
            {step.heroOverlay}
          </Hero>
          <Animated.View style={{ flexGrow: 1, marginTop: -overlap, opacity }}>
            {/* announces the next step, because the focus stays on the button */}
            <LiveRegion announcement={title} className="px-4">
              <ZuText
                accessibilityRole="header"
                component="Onboarding"
                element="title"
                textId={step.titleId}
                textAddOn={step.titleAddOn}
                style={{ textAlign: 'center' }}
              />
            </LiveRegion>
            {/* the final step has no dot: it shows all others as completed */}
            <StepProgressBar totalSteps={Math.max(0, count - 1)} currentStep={number} activeColour={highlight} />
            {step.descriptionId && (
              <ZuText component="Onboarding" element="description" textId={step.descriptionId} style={{ textAlign: 'center' }} />
            )}
            <View key={number} className="grow">
              {step.OnboardingComponent?.(value, setValue)}
            </View>
          </Animated.View>
        </ScrollView>
        <OnboardingStepActions buttonTextId={step.buttonText} footer={step.stepActionsFooter}>
          {step.stepActionsChildren}
        </OnboardingStepActions>
      </OnboardingProvider>
    </KeyboardAvoidingView>
  )
}

type HeroProps = { image?: ImageSourcePropType; nextImage?: ImageSourcePropType; children?: ReactNode }

function Hero({ image, nextImage, children }: HeroProps) {
  const OnboardingSvgHeader = useZuComponents('OnboardingSvgHeader')
  return (
    <View className="bg-primary" style={{ height: ONBOARDING_HERO_HEIGHT }}>
      {image && <Image accessible={false} source={image} resizeMode="cover" style={{ width: '100%', height: ONBOARDING_HERO_HEIGHT }} />}
      {nextImage && <PreloadedImage source={nextImage} />}
      {OnboardingSvgHeader && <OnboardingSvgHeader />}
      {children}
    </View>
  )
}

/** Preloads the image of a later step. */
export const PreloadedImage = ({ source }: { source: ImageSourcePropType }) => (
  <Image accessible={false} source={source} style={{ position: 'absolute', width: 1, height: 1, opacity: 0 }} />
)
