import { useZuActivePalette } from '@core/brand/palettes'
import { useResolveText } from '@core/brand/texts'
import { Notice } from '@widgets/Notice'
import { Info } from 'phosphor-react-native/src/icons/Info'
import { ZuText, type ZuTextProps } from './ZuText'

/** Error message within a screen, for example below a button or in place of a list. */
export function InlineError({ text }: { text: ZuTextProps }) {
  const { canvas, error } = useZuActivePalette()
  const resolveText = useResolveText()
  return (
    <Notice announcement={text.text ?? resolveText(text.textId ?? '')} className="flex-row gap-2">
      <Info size={20} weight="fill" color={error} />
      <ZuText on={canvas} {...text} style={{ flex: 1 }} />
    </Notice>
  )
}
