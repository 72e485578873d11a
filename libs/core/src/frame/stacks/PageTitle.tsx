import { h4 } from '@core/brand/typeScale'
import { ZuText } from '@core/ui/ZuText'

type PageTitleProps = { text?: string; textId?: string; colour?: string }

/** Names a page in its bar, where brands have no text style of their own for it. */
export const PageTitle = ({ text, textId, colour }: PageTitleProps) => (
  <ZuText
    accessibilityRole="header"
    component="ScreenHeader"
    element="pageTitle"
    text={text}
    textId={textId}
    brandClassName={`${h4} text-textPrimary`}
    style={colour ? { color: colour } : undefined}
  />
)
