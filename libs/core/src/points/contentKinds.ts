import type { ContentRecord } from '@clients/content'
import { listOf, recordOf, textOrNumber } from '@core/state/store/decoders'

// what both places and events have

export const images = listOf(recordOf<ContentRecord<'ImageV3Dto'>>({}, 'src', 'type', 'crop'))
export const categories = listOf(recordOf<ContentRecord<'DisplayCategoryDto'>>({ id: textOrNumber, images }, 'label'))
/** Their `value` comes in several forms, which `attributeValueLabel` tells apart. */
export const attributes = listOf(recordOf<ContentRecord<'AttributeResponseDto'>>({ images }, 'name', 'label'))
export const callToAction = recordOf<ContentRecord<'CallToActionDto'>>({}, 'label', 'link', 'appNav')
