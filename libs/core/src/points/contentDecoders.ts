import type { ContentRecord } from '@clients/content'
import { listOf, recordOf, textOrNumber } from '@core/state/store/decoders'

// decoders for members that both points and events have

export const images = listOf(recordOf<ContentRecord<'ImageV3Dto'>>({}, 'src', 'type', 'crop'))
export const categories = listOf(recordOf<ContentRecord<'DisplayCategoryDto'>>({ id: textOrNumber, images }, 'label'))
/** Does not validate `value`, because it has several formats, which `attributeValueLabel` distinguishes. */
export const attributes = listOf(recordOf<ContentRecord<'AttributeResponseDto'>>({ images }, 'name', 'label'))
export const callToAction = recordOf<ContentRecord<'CallToActionDto'>>({}, 'label', 'link', 'appNav')
