import { type LookProps, useLook } from '@core/brand/useLook'
import type { StoreData } from '@core/state/content/cmsDocument'
import { Glyph, type GlyphName } from '@core/ui/Glyph'
import { PressableScale } from '@widgets/PressableScale'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { useRef, useState } from 'react'
import { Animated, Text, View } from 'react-native'
import { storeCategoryFilterColours, storeCategoryFilterVariants } from './storeCategoryFilterLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    StoreCategoryFilter: StoreCategoryFilterProps
  }
}

type StoreCategoryFilterProps = LookProps<typeof storeCategoryFilterColours, typeof storeCategoryFilterVariants> & {
  filters: NonNullable<StoreData['filters']>
  /** the id of a filter, as a string */
  selectedFilter?: string
  onFilterChange: (filter: string | undefined) => void
}

/** By their names in the CMS. */
const icons: Record<string, GlyphName> = {
  default: 'filter',
  ticket: 'ticket-outline',
  passes: 'person-circle-outline',
  extras: 'add-outline',
  food: 'restaurant',
}

const iconOf = (name = 'default') => (Object.hasOwn(icons, name) ? icons[name] : icons.default) as GlyphName

type Position = { x: number; width: number }

/** Buttons that filter the cards of the shop screen. Pressing the selected one again shows all cards. */
export function StoreCategoryFilter({ filters, selectedFilter, onFilterChange, ...look }: StoreCategoryFilterProps) {
  const { colours, classes } = useLook(look, storeCategoryFilterColours, storeCategoryFilterVariants)
  const isReduced = useReducedMotion()
  const positions = useRef<Record<string, Position>>({})
  const [pill] = useState(() => ({ x: new Animated.Value(0), width: new Animated.Value(80) }))
  if (!filters.length) return null

  function press(filter: string) {
    if (filter === selectedFilter) return onFilterChange(undefined)
    const position = positions.current[filter]
    if (position) movePill(position, selectedFilter !== undefined && !isReduced)
    onFilterChange(filter)
  }

  function movePill({ x, width }: Position, isSliding: boolean) {
    const target = { x, width }
    for (const property of ['x', 'width'] as const) {
      const toValue = target[property]
      if (isSliding) Animated.spring(pill[property], { toValue, speed: 14, bounciness: 0, useNativeDriver: false }).start()
      else pill[property].setValue(toValue)
    }
  }

  return (
    <View className={classes.base()} style={{ backgroundColor: colours.filterContainerBackground }}>
      <View className={classes.content()}>
        {selectedFilter !== undefined && (
          <Animated.View style={{ position: 'absolute', top: 0, bottom: 0, width: pill.width, transform: [{ translateX: pill.x }] }}>
            <View className={classes.activePill()} style={{ backgroundColor: colours.activePillBackground }} />
          </Animated.View>
        )}
        {filters.map(({ id, filter_icon }) => {
          const filter = String(id)
          const isActive = filter === selectedFilter
          return (
            <PressableScale
              key={filter}
              accessibilityRole="button"
              aria-selected={isActive}
              onPress={() => press(filter)}
              onLayout={({ nativeEvent: { layout } }) => {
                positions.current[filter] = layout
                // in a browser, the guest may rotate the phone, which moves the filters
                if (isActive) movePill(layout, false)
              }}
              className={classes.filterButton()}
            >
              <Glyph
                name={iconOf(filter_icon)}
                size={20}
                color={isActive ? colours.activeIcon : colours.inactiveIcon}
                isActive={isActive}
              />
              <Text numberOfLines={2} className={classes.label()} style={{ color: isActive ? colours.activeLabel : colours.inactiveLabel }}>
                {filter.toUpperCase()}
              </Text>
            </PressableScale>
          )
        })}
      </View>
    </View>
  )
}
