import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { EmptyState } from '@core/ui/EmptyState'
import { ZuText } from '@core/ui/ZuText'
import { Loader } from '@widgets/Loader'
import { SlidersHorizontalIcon } from 'phosphor-react-native/src/icons/SlidersHorizontal'
import { ScrollView, View } from 'react-native'
import { PreferenceItem } from './PreferenceItem'
import type { usePreferencesModalLogic } from './usePreferencesModalLogic'

type Logic = ReturnType<typeof usePreferencesModalLogic>

type PreferenceItemListProps = Pick<
  Logic,
  'isLoaded' | 'preferences' | 'selectedAnswers' | 'hasAttemptedSave' | 'isSaving' | 'markRequiredKeys' | 'handleTagValueChange'
> & {
  topDescription?: string
  /** for questions without a venue id */
  venueId?: string
  accentColour?: string
  /** the list is in a page that scrolls, so it has no scroll view of its own */
  isInPage?: boolean
}

export function PreferenceItemList({
  topDescription,
  isLoaded,
  preferences,
  selectedAnswers,
  hasAttemptedSave,
  isSaving,
  markRequiredKeys,
  handleTagValueChange,
  venueId,
  accentColour = '#2563EB',
  isInPage = false,
}: PreferenceItemListProps) {
  const { isConnected } = useInternetAvailability()
  if (!preferences.length) return <NoQuestions isLoaded={isLoaded} isConnected={isConnected} colour={accentColour} />

  const questions = (
    <>
      <View className="gap-2 p-4">
        {topDescription?.trim() ? <ZuText component="PreferencesModal" element="topWelcomeText" text={topDescription} /> : null}
        <ZuText component="PreferencesModal" element="topWelcomeText" textId="IndicateRequired" />
      </View>
      {preferences.map((question, index) => (
        <PreferenceItem
          key={question.tagKey}
          {...question}
          questionText={`${question.question ?? ''}${question.tagRequired ? ' *' : ''}`}
          isFirst={index === 0}
          markRequired={hasAttemptedSave && markRequiredKeys.has(question.tagKey)}
          venueId={question.venueId || venueId}
          preselectedAnswers={selectedAnswers[question.tagKey]}
          isDisabled={isSaving}
          onTagValueChange={handleTagValueChange}
        />
      ))}
    </>
  )
  return isInPage ? questions : <ScrollView>{questions}</ScrollView>
}

/** Shown while the questionnaire is loading or the phone is offline, and if it has no questions. */
function NoQuestions({ isLoaded, isConnected, colour }: { isLoaded: boolean; isConnected: boolean | null; colour: string }) {
  if (isLoaded) {
    return (
      <EmptyState
        icon={SlidersHorizontalIcon}
        title={{ component: 'Onboarding', element: 'noInternetTitle', textId: 'NoPreferencesTitle' }}
        text={{ component: 'Onboarding', element: 'noInternetDescription', textId: 'NoPreferencesText' }}
      />
    )
  }
  return (
    <View className="grow items-center justify-center gap-1 p-6">
      {isConnected ? (
        <Loader colour={colour} />
      ) : (
        <>
          <ZuText component="Onboarding" element="noInternetTitle" textId="NoInternet" />
          <ZuText component="Onboarding" element="noInternetDescription" textId="OnboardingNoInternetPreferences" />
        </>
      )}
    </View>
  )
}
