import { Words } from '@widgets/Words'

/** Between two pieces of a line. */
export const MetaDot = ({ color }: { color: string }) => (
  <Words aria-hidden style={{ marginHorizontal: 1, color, fontSize: 13, lineHeight: 18 }}>
    ·
  </Words>
)
