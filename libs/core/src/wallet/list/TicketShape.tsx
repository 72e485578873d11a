import { PressableScale } from '@widgets/PressableScale'
import type { PropsWithChildren } from 'react'
import { View } from 'react-native'
import type { ticketSlots } from './ticketLooks'

type TicketShapeProps = PropsWithChildren<{
  classes: Record<keyof typeof ticketSlots, (extra?: string) => string>
  colour?: string
  /** colour of the notches: the background behind the ticket */
  notch?: string
  /** size of the stack; at most two tickets are visible below the top one */
  count?: number
  onPress: () => void
  testID?: string
}>

/** The edges of the tickets below the top one. `depth` is their position, from 1. */
const ghosts = [
  { depth: 2, opacity: 0.37 },
  { depth: 1, opacity: 0.55 },
]

/** A pressable card in the shape of a ticket. */
export function TicketShape({ classes, colour, notch, count = 1, onPress, testID, children }: TicketShapeProps) {
  const visibleGhosts = ghosts.filter(({ depth }) => depth < count)
  return (
    <PressableScale
      accessibilityRole="button"
      pressedOpacity={0.9}
      testID={testID}
      onPress={onPress}
      className={classes.base()}
      style={{ paddingBottom: 6 * visibleGhosts.length }}
    >
      {visibleGhosts.map(({ depth, opacity }) => (
        <View
          key={depth}
          className={classes.ghost()}
          style={{
            top: 6 * depth,
            bottom: 6 * (visibleGhosts.length - depth),
            left: 7 * depth,
            right: 7 * depth,
            backgroundColor: colour,
            opacity,
            pointerEvents: 'none',
          }}
        />
      ))}
      <View>
        <View className={classes.card()} style={{ backgroundColor: colour }}>
          <View className={classes.cardInner()}>{children}</View>
        </View>
        <View className={classes.notchLeft()} style={{ backgroundColor: notch, pointerEvents: 'none' }} />
        <View className={classes.notchRight()} style={{ backgroundColor: notch, pointerEvents: 'none' }} />
      </View>
    </PressableScale>
  )
}
