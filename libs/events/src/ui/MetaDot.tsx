import { ScalableText } from '@widgets/ScalableText'

/** Separates two facts in a line. */
export const MetaDot = ({ color }: { color: string }) => (
  <ScalableText aria-hidden style={{ marginHorizontal: 1, color, fontSize: 13, lineHeight: 18 }}>
    ·
  </ScalableText>
)
