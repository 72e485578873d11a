type Question = { tagKey: string; title: string; label: string; isSingle: boolean; required: boolean; answers: Record<string, string> }

/** Questions for all venues. */
const visits: Question[] = [
  {
    tagKey: 'company',
    title: 'Company',
    label: 'Who do you come with?',
    isSingle: true,
    required: true,
    answers: { alone: 'On my own', friends: 'Friends', family: 'Family with children' },
  },
  {
    tagKey: 'interests',
    title: 'Interests',
    label: 'What do you come for?',
    isSingle: false,
    required: false,
    answers: { rides: 'Rides', shows: 'Shows', food: 'Food', quiet: 'Quiet corners' },
  },
]

const cindora: Question[] = [
  {
    tagKey: 'thrill',
    title: 'Thrill',
    label: 'How wild may it get?',
    isSingle: true,
    required: true,
    answers: { calm: 'Calm', wild: 'Wild' },
  },
  {
    tagKey: 'evening',
    title: 'Evening',
    label: 'What keeps you here after dark?',
    isSingle: false,
    required: false,
    answers: { parade: 'The lantern parade', wheel: 'The wheel', supper: 'A late supper' },
  },
]

type Answer = { tagValue: string; lastUpdate: string }

/** Returns the questions of a venue, with the guest's answers. Without a venue, returns those for all venues. */
export function questionnaire(venueId: string | undefined, answersTo: (tagKey: string, venueId?: string) => Answer[]) {
  const screen = (screenKey: string, label: string, questions: Question[], questionVenueId?: string) => ({
    screenKey,
    screenOrder: 1,
    label,
    descriptionTitle: 'Your day.',
    descriptionText: 'The more we know, the better our tips.',
    tags: questions.map(({ tagKey, title, label, isSingle, required, answers }, index) => ({
      tagDefinitionKey: tagKey,
      controlType: 'CHIPS',
      displayOrder: index + 1,
      required,
      userTags: answersTo(tagKey, questionVenueId),
      tagDefinition: {
        customerId: 'zano',
        venueId: questionVenueId,
        tagKey,
        title,
        label,
        definitionType: 'PREFERENCE',
        type: isSingle ? 'SELECT' : 'MULTI_SELECT',
        userTagLevel: questionVenueId ? 'VENUE' : 'CUSTOMER',
        supportsSegmentation: true,
        values: Object.entries(answers).map(([tagValueKey, label], index) => ({ tagValueKey, label, displayOrder: index + 1 })),
      },
    })),
  })

  // every venue includes the questions for all venues
  const screens = [screen('visits', 'Your visits', visits)]
  if (venueId === 'ZANO_CR') screens.unshift(screen('taste', 'Taste', cindora, venueId))
  return { flowKey: 'user-preferences', customerId: 'zano', venueId, screens }
}
