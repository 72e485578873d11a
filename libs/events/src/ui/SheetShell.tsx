import { Sheet } from '@widgets/Sheet'
import type { ComponentProps } from 'react'
import type { EventColours } from '../look/eventColours'

type SheetShellProps = Pick<ComponentProps<typeof Sheet>, 'visible' | 'onClose' | 'label' | 'onShown' | 'children'> & {
  colours: Pick<EventColours, 'canvas'>
}

const handle = { width: 40, height: 4, marginBottom: 12, backgroundColor: 'rgba(128, 128, 128, 0.4)' }
const drag = { distance: 80, speed: 0.6, isDrag: (_: number, dy: number) => Math.abs(dy) > 4, spring: { tension: 90, friction: 12 } }

/** The common frame of all sheets in this package. */
export const SheetShell = ({ colours, ...sheet }: SheetShellProps) => (
  <Sheet {...sheet} closeLabel="Close sheet" colour={colours.canvas} cornerRadius={18} handleStyle={handle} drag={drag} />
)
