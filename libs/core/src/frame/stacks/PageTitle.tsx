import { h4 } from '@core/brand/typeScale'
import { ZuText } from '@core/ui/ZuText'

type PageTitleProps = { text?: string; textId?: string; colour?: string }

/** Header title for screens that have no title style of their own in the brands. */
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
