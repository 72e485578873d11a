import type { TagRecord } from '@clients/tag'
import { listOf, orEmpty, recordOf, required, text } from '@core/state/store/decoders'
import { recordsIn } from '@core/state/store/isRecord'

// The platform calls a questionnaire a "screen flow", and both a question and its answer a "tag".

export type PreferenceScope = 'venue' | 'customer'

const choiceOf = ({ tagValueKey, label, imageUrl, displayOrder }: TagRecord<'UserTagDefinitionValuesDTO'>) => ({
  tagValueKey,
  label,
  imageURL: imageUrl,
  displayOrder,
})

const definitionOf = (definition: TagRecord<'UserTagDefinitionDTO'>) => ({
  customerID: definition.customerId,
  venueID: definition.venueId,
  tagKey: definition.tagKey,
  title: definition.title,
  /** the question */
  label: definition.label,
  imageURL: definition.imageUrl,
  /** "SELECT" allows one answer, every other type several */
  type: definition.type,
  defaultValue: definition.defaultValue,
  supportsSegmentation: definition.supportsSegmentation,
  userTagLevel: definition.userTagLevel,
  values: recordsIn(definition.values).map(choiceOf),
})

type Answer = { tagValue?: string; tagExpiration?: string; lastUpdate?: string }

const answerOf = ({ tagValue, tagExpiration, lastUpdate }: TagRecord<'TagMapDTO'>): Answer => ({
  tagValue,
  tagExpiration: tagExpiration?.toJSON(),
  lastUpdate: lastUpdate?.toJSON(),
})

const tagOf = (tag: TagRecord<'ScreenTagsUserTagsResponseDTO'>) => ({
  tagDefinitionKey: tag.tagDefinitionKey,
  controlType: tag.controlType,
  displayOrder: tag.displayOrder,
  required: tag.required,
  tagDefinition: tag.tagDefinition && definitionOf(tag.tagDefinition),
  userTags: recordsIn(tag.userTags).map(answerOf),
})

const screenOf = (screen: TagRecord<'ScreenUserTagsResponseDTO'>) => ({
  screenKey: screen.screenKey,
  screenOrder: screen.screenOrder,
  label: screen.label,
  descriptionTitle: screen.descriptionTitle,
  descriptionText: screen.descriptionText,
  tags: recordsIn(screen.tags).map(tagOf),
})

/** A questionnaire with the guest's answers. */
export type UserPreferencesFlow = { flowKey: string; customerID: string; venueID?: string; screens?: ReturnType<typeof screenOf>[] }

const question = recordOf<ReturnType<typeof definitionOf>>(
  { values: orEmpty(listOf(recordOf({}, 'tagValueKey', 'label'))) },
  'tagKey',
  'title',
  'label',
)
const tag = recordOf<ReturnType<typeof tagOf>>({ tagDefinition: question, userTags: orEmpty(listOf(recordOf({}, 'tagValue'))) })
const screen = recordOf<ReturnType<typeof screenOf>>({ tags: orEmpty(listOf(tag)) }, 'descriptionTitle', 'descriptionText')

/** Validates a questionnaire from the platform or from storage. */
export const decodeQuestionnaire = recordOf<UserPreferencesFlow>({ screens: listOf(screen) })

export const formatUserPreferencesData = (flow: Partial<TagRecord<'ScreenFlowUserTagsResponseDTO'>>): UserPreferencesFlow =>
  decodeQuestionnaire({
    flowKey: flow.flowKey ?? '',
    customerID: flow.customerId ?? '',
    ...(flow.venueId && { venueID: flow.venueId }),
    ...(flow.screens && { screens: recordsIn(flow.screens).map(screenOf) }),
  })!

/** Removes the questions of the other scope: the platform returns those of the venue and of the customer together. */
export function filterUserPreferencesTagsByScope(scope: PreferenceScope, flow: UserPreferencesFlow): UserPreferencesFlow {
  const isInScope = (level?: string) => Boolean(level) && (level === 'VENUE') === (scope === 'venue')
  const screens = flow.screens?.map((screen) => ({
    ...screen,
    tags: screen.tags.filter(({ tagDefinition }) => isInScope(tagDefinition?.userTagLevel)),
  }))
  return { ...flow, ...(screens && { screens }) }
}

/** One selected answer. */
export type UserPreferenceSelection = { tagKey: string; tagValue?: string; venueId?: string }

export const decodeSelections = listOf(recordOf<UserPreferenceSelection>({ tagKey: required(text) }, 'tagValue'))

export const extractMeUserTags = ({ screens = [] }: UserPreferencesFlow): UserPreferenceSelection[] =>
  screens
    .flatMap(({ tags }) => tags)
    .flatMap(({ tagDefinition, userTags }) =>
      tagDefinition?.tagKey
        ? userTags.map(({ tagValue }) => ({ tagKey: tagDefinition.tagKey, tagValue, venueId: tagDefinition.venueID }))
        : [],
    )
