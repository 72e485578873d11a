import type { ContentRecord } from '@clients/content'
import { listOf, recordOf, textOrNumber } from '@core/state/store/kinds'

// what places and events both are made of

export const images = listOf(recordOf<ContentRecord<'ImageV3Dto'>>({}, 'src', 'type', 'crop'))
export const categories = listOf(recordOf<ContentRecord<'DisplayCategoryDto'>>({ id: textOrNumber, images }, 'label'))
/** Their `value` may be a text, too, or a list: who shows it knows them all. */
export const attributes = listOf(recordOf<ContentRecord<'AttributeResponseDto'>>({ images }, 'name', 'label'))
export const callToAction = recordOf<ContentRecord<'CallToActionDto'>>({}, 'label', 'link', 'appNav')
