import { useZuActivePalette } from '@core/brand/palettes'
import { textColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { useTitleLines } from '@widgets/useTitleLines'

type PlanTextsProps = {
  title?: string
  description?: string
  descriptionLines: number
  category?: string
  categoryColour?: string
  /** the background colour */
  surface: string
}

/** Title, description and category of an item. */
export function PlanTexts({ title, description, descriptionLines, category, categoryColour, surface }: PlanTextsProps) {
  const { textPrimary } = useZuActivePalette()
  const color = textColourOn(surface, categoryColour ?? textPrimary, textPrimary)
  return (
    <>
      <ZuText component="Plan" element="cardTitle" text={title} numberOfLines={useTitleLines()} on={surface} />
      {description ? (
        <ZuText component="Plan" element="cardDescription" text={description} numberOfLines={descriptionLines} on={surface} />
      ) : null}
      {category ? <ZuText component="Plan" element="cardCategory" text={category} numberOfLines={1} style={{ color }} /> : null}
    </>
  )
}
