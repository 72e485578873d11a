/*
 * Shows cards over a dimmed screen and fades both in and out as `isOpen` changes. The layer holds
 * the backdrop, then the cards, then a copy of the tab bar, which is drawn last so that the
 * backdrop does not cover it. A press on the backdrop calls `onClose`.
 */
import { BAR_HEIGHT, useFloatingBarBottom, useTabBarAnimatedStyle } from '@core/ui/tabs/tabBarVisibility'
import { ModalLayer } from '@widgets/ModalLayer'
import { Pressable } from '@widgets/Pressable'
import { useFade } from '@widgets/useFade'
import type { PropsWithChildren, ReactNode } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { PLUS_ABOVE_BAR } from './FloatingBar'

type FloatingMenuProps = PropsWithChildren<{
  label: string
  isOpen: boolean
  onClose: () => void
  /** the tab bar, which still works while the menu is open */
  bar: ReactNode
  hasPlus: boolean
}>

const GAP = 32

/** A menu of cards above the floating tab bar, over the darkened screen. */
export function FloatingMenu({ label, isOpen, onClose, bar, hasPlus, children }: FloatingMenuProps) {
  const backdrop = useFade(isOpen, { inMs: 150 })
  const cards = useFade(isOpen)
  const slideStyle = useTabBarAnimatedStyle()
  // Stacks the bar's offset, its height, the overhang of the plus and the gap: without a plus the
  // cards start 32 above the bar, with one 42.4.
  const bottom = useFloatingBarBottom() + BAR_HEIGHT + (hasPlus ? PLUS_ABOVE_BAR : 0) + GAP
  // Tests the fade rather than `isOpen`, so that the layer can outlast the closing and fade out.
  if (!cards.isRendered) return null
  return (
    <ModalLayer label={label} isLeaving={!isOpen} onClose={onClose}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: 'rgba(0, 0, 0, 0.5)', opacity: backdrop.opacity }]}>
        <Pressable accessibilityRole="button" accessibilityLabel="Close menu" onPress={onClose} style={{ flex: 1, cursor: 'auto' }} />
      </Animated.View>
      <Animated.View style={[{ position: 'absolute', left: 12, right: 12, bottom, gap: 8, opacity: cards.opacity }, slideStyle]}>
        {children}
      </Animated.View>
      {bar}
    </ModalLayer>
  )
}
