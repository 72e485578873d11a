import { EventText } from './EventText'

/** Between two pieces of a line. */
export const MetaDot = ({ color }: { color: string }) => (
  <EventText aria-hidden style={{ marginHorizontal: 1, color, fontSize: 13, lineHeight: 18 }}>
    ·
  </EventText>
)
