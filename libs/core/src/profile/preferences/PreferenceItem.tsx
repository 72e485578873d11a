import { ZuText } from '@core/ui/ZuText'
import { ScrollView, View } from 'react-native'
import { PreferenceAnswerItem } from './PreferenceAnswerItem'
import type { PreferenceQuestion } from './parseQuestionnaire'

type PreferenceItemProps = Pick<PreferenceQuestion, 'answers' | 'type' | 'tagKey' | 'venueId' | 'tagRequired'> & {
  questionText: string
  isFirst: boolean
  /** the guest has tried to save without an answer: highlights the question if it is required */
  markRequired: boolean
  /** the current answers, saved or not */
  preselectedAnswers?: string[]
  /** disables the answers during a save: later changes would be lost */
  isDisabled?: boolean
  onTagValueChange: (record: { tagKey: string; tagValue?: string; venueId?: string }, isSelected: boolean, tagKey: string) => void
  borderColour?: string
}

/** A question with a row of answers. */
export function PreferenceItem({
  questionText,
  answers,
  isFirst,
  type,
  tagKey,
  venueId,
  tagRequired,
  markRequired,
  preselectedAnswers = [],
  isDisabled,
  onTagValueChange,
  borderColour = '#D1D5DB',
}: PreferenceItemProps) {
  const isMarked = Boolean(tagRequired && markRequired)
  return (
    <View className={`gap-3 border-b py-4 ${isFirst ? 'border-t' : ''}`} style={{ borderColor: borderColour }}>
      <View className="px-4">
        <ZuText component="PreferencesModal" element={isMarked ? 'questionTextRed' : 'questionText'} text={questionText} />
        {!isMarked && type !== 'SELECT' && <ZuText component="PreferencesModal" element="topWelcomeText" textId="SelectAll" />}
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerClassName="gap-2 px-4">
        {answers.map(({ tagValueKey, label }) => {
          const isSelected = tagValueKey !== undefined && preselectedAnswers.includes(tagValueKey)
          return (
            <PreferenceAnswerItem
              key={tagValueKey}
              answerText={label}
              isSelected={isSelected}
              isDisabled={isDisabled}
              onPress={() => onTagValueChange({ tagKey, tagValue: tagValueKey, venueId }, !isSelected, tagKey)}
            />
          )
        })}
      </ScrollView>
    </View>
  )
}
