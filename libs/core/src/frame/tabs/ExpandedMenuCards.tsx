import type { TabMenuItem } from '@core/brand/tabBarConfig'
import { useResolveText } from '@core/brand/texts'
import { textColourOn } from '@core/ui/iconColourOn'
import { animateTo } from '@widgets/animateTo'
import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight'
import { useEffect, useState } from 'react'
import { Animated, Easing, View } from 'react-native'
import { backdropBlur, type useFloatingBarColours } from './floatingBarColours'

type ExpandedMenuCardsProps = {
  items: TabMenuItem[]
  focusedTab?: string
  colours: ReturnType<typeof useFloatingBarColours>
  onChoose: (item: TabMenuItem) => void
}

const staggerMs = 60
const enterMs = 180

/** The cards of the plus menu. They appear one after the other, beginning with the lowest, which is next to the button. */
export function ExpandedMenuCards({ items, focusedTab, colours, onChoose }: ExpandedMenuCardsProps) {
  const resolveText = useResolveText()
  const isReduced = useReducedMotion()
  const [elapsedMs] = useState(() => new Animated.Value(0))
  const totalMs = (items.length - 1) * staggerMs + enterMs

  useEffect(() => {
    animateTo(elapsedMs, totalMs, totalMs, Easing.linear).start()
  }, [elapsedMs, totalMs])

  return items.map((item, index) => {
    const { name, label = name, Icon, iconColor, labelColor } = item
    const screen = item.screen ?? (item.isStack ? name : undefined)
    const isActive = Boolean(screen) && screen === focusedTab
    // no contrast check for the current tab: brands choose both of its colours
    const foregroundOf = (colour: string) => (isActive ? colours.nav : textColourOn(colours.nav, colour))
    const foreground = foregroundOf(iconColor ?? colours.inactive)
    const startMs = (items.length - 1 - index) * staggerMs
    const entering = (outputRange: number[]) =>
      elapsedMs.interpolate({ inputRange: [startMs, startMs + enterMs], outputRange, extrapolate: 'clamp' })
    const motion = isReduced ? undefined : { opacity: entering([0, 1]), transform: [{ translateY: entering([24, 0]) }] }
    return (
      <Animated.View key={name} style={motion}>
        <PressableScale
          accessibilityRole="button"
          accessibilityLabel={resolveText(label)}
          onPress={() => onChoose(item)}
          className="h-14 flex-row items-center gap-4 rounded-2xl border border-white/[0.12] px-5"
          style={{ ...backdropBlur, backgroundColor: isActive ? colours.accent : colours.surface }}
        >
          {/* reserves the space of the icon, which loads later */}
          <View style={{ width: 24, height: 24 }}>
            <Icon width={24} height={24} color={foreground} />
          </View>
          <ScalableText
            numberOfLines={1}
            className="flex-1 font-semibold text-[17px] leading-[24px] tracking-[0.3px]"
            style={{ color: foregroundOf(labelColor ?? foreground) }}
          >
            {resolveText(label)}
          </ScalableText>
          <CaretRightIcon size={16} weight="bold" color={foreground} />
        </PressableScale>
      </Animated.View>
    )
  })
}
