import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { useEffect, useRef } from 'react'
import { type LayoutChangeEvent, ScrollView, StyleSheet } from 'react-native'
import type { CategoryTab } from '../categories/buildCategoryTabs'
import { CachedImage } from '../images/CachedImage'
import { getImageUrl } from '../images/getImageUrl'
import { fontOf } from '../look/fontOf'
import type { PoiTextStyles } from '../look/PoiTextStyles'

type CategoryTabsProps = {
  tabs: CategoryTab[]
  /** empty if all places are shown */
  selected: string[]
  accent: string
  inactiveColor: string
  iconColor: string
  borderColor: string
  text: PoiTextStyles
  isWide: boolean
  /** called with null for "All" */
  onTabPress: (id: string | null) => void
}

/** How much of the tab before the selected one stays visible, in points. */
const previousTabPx = 48

export function CategoryTabs({ tabs, selected, borderColor, onTabPress, ...look }: CategoryTabsProps) {
  const strip = useRef<ScrollView>(null)
  const tabOffsets = useRef(new Map<string, number>())
  const isReduced = useReducedMotion()
  const [selectedId = ''] = selected
  // a filter may select a tab that is not visible
  useEffect(() => {
    strip.current?.scrollTo({ x: Math.max(0, (tabOffsets.current.get(selectedId) ?? 0) - previousTabPx), animated: !isReduced })
  }, [selectedId, isReduced])

  return (
    <ScrollView
      ref={strip}
      horizontal
      accessibilityRole="tablist"
      showsHorizontalScrollIndicator={false}
      style={[styles.strip, { borderColor }]}
      contentContainerStyle={[styles.tabs, look.isWide && styles.centred]}
    >
      <Tab {...look} label="All" name="All categories" isSelected={!selected.length} onPress={() => onTabPress(null)} />
      {tabs.map(({ id, label, iconSrc }) => (
        <Tab
          key={id}
          {...look}
          label={label}
          iconSrc={iconSrc}
          isSelected={selected.includes(id)}
          onPress={() => onTabPress(id)}
          onLayout={({ nativeEvent }) => tabOffsets.current.set(id, nativeEvent.layout.x)}
        />
      ))}
    </ScrollView>
  )
}

type TabProps = Pick<CategoryTabsProps, 'accent' | 'inactiveColor' | 'iconColor' | 'text' | 'isWide'> & {
  label: string
  /** accessible name, if the label is not enough */
  name?: string
  iconSrc?: string
  isSelected: boolean
  onPress: () => void
  onLayout?: (event: LayoutChangeEvent) => void
}

function Tab({ label, name = label, iconSrc, isSelected, accent, inactiveColor, iconColor, text, isWide, ...events }: TabProps) {
  const size = isWide ? 18 : 14
  const icon = iconSrc && getImageUrl({ src: iconSrc, type: 'ICON' }, { cropOverride: 'fit-in/40x40/' })
  return (
    <PressableScale
      accessibilityRole="tab"
      accessibilityLabel={name}
      aria-selected={isSelected}
      {...events}
      style={[styles.tab, { borderColor: isSelected ? accent : 'transparent' }]}
    >
      {icon && <CachedImage uri={icon} fit="contain" tintColor={isSelected ? accent : iconColor} style={{ width: size, height: size }} />}
      <ScalableText
        numberOfLines={1}
        style={[text.cardMeta, fontOf(isSelected ? text.bodyMedium : text.body), { color: isSelected ? accent : inactiveColor }]}
      >
        {label}
      </ScalableText>
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, borderBottomWidth: StyleSheet.hairlineWidth },
  tabs: { paddingHorizontal: 8 },
  centred: { flexGrow: 1, justifyContent: 'center' },
  tab: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12, borderBottomWidth: 2 },
})
