import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { RecycledRow } from '@widgets/RecycledRow'
import { useFontScale } from '@widgets/useFontScale'
import { type Ref, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PoiCard } from '../card/PoiCard'
import { firstCategoryLauncher } from '../categories/categoryLauncher'
import type { PoiTextStyles } from '../look/PoiTextStyles'
import { useResponsiveLayout } from '../look/useResponsiveLayout'
import type { ModuleCallbacks } from '../modules/menuEntries'
import type { PoiVenueMode } from '../records/TipboardConfig'
import type { TipboardPoi } from '../records/TipboardPoi'
import { EmptyList } from './EmptyList'
import { type ListRow, listRows } from './listRows'
import type { PoiListProps } from './PoiListProps'
import { SectionHeader } from './SectionHeader'
import type { usePlaces } from './usePlaces'

type PlaceRowsProps = PoiListProps & {
  ref: Ref<FlashListRef<ListRow>>
  places: ReturnType<typeof usePlaces>
  text: PoiTextStyles
  venueMode: PoiVenueMode
  callbacks: ModuleCallbacks
  /** the list is not limited to one category: groups have headers, and a place has a link if one of its categories opens a module */
  isMixed: boolean
  onReset?: () => void
}

/** The list of places, which scrolls. */
export function PlaceRows({ ref, places, text, colours, venueMode, callbacks, isMixed, onReset, ...props }: PlaceRowsProps) {
  const { config, modules, venueId, bottomInset = 0, onPoiPress, onScroll } = props
  const { isWide } = useResponsiveLayout()
  // read once for all rows
  const isLargeText = useFontScale() > 1
  const rows = listRows(places.groups, isMixed, isWide ? 2 : 1)
  // A hidden `Activity` stops all effects. FlashList fails if it gets fewer rows then, so it keeps the previous ones until it is shown again.
  // Workaround: remove it when FlashList's `processDataUpdate` works after `dispose`.
  const [hiddenRows, setHiddenRows] = useState<ListRow[]>()
  const keepRows = useEffectEvent(() => setHiddenRows(rows))
  useEffect(() => {
    setHiddenRows(undefined)
    return () => keepRows()
  }, [])

  const card = (poi: TipboardPoi) => (
    <PoiCard
      poi={poi}
      colours={colours}
      text={text}
      status={places.statusOf(poi)}
      events={places.eventsOf(poi)}
      venueMode={venueMode}
      waitTimesVisibility={config.features?.waitTimes?.visibility}
      isLargeText={isLargeText}
      onPress={onPoiPress && (() => onPoiPress(poi))}
      onCategoryPress={
        isMixed
          ? firstCategoryLauncher(poi.displayCategories ?? [], { modules, venueId, callbacks, loggerPrefix: '[PoiListCmp]' })
          : undefined
      }
    />
  )
  return (
    <View style={[styles.list, isWide && styles.wideList]}>
      <FlashList
        ref={ref}
        data={hiddenRows ?? rows}
        keyExtractor={({ key }) => key}
        getItemType={({ kind }) => kind}
        CellRendererComponent={RecycledRow}
        maintainVisibleContentPosition={{ disabled: true }}
        scrollEventThrottle={16}
        onScroll={onScroll}
        contentContainerStyle={{ paddingBottom: bottomInset }}
        ListEmptyComponent={<EmptyList colours={colours} text={text} onReset={onReset} />}
        renderItem={({ item }) =>
          item.kind === 'header' ? (
            <SectionHeader
              group={item.group}
              // webcams are neither open nor closed: "0 / 7 Open" would be wrong
              showsOpenCount={venueMode === 'in-venue' && item.group.pois.some(places.statusOf)}
              isLargeText={isLargeText}
              colours={colours}
              text={text}
            />
          ) : (
            <View style={[styles.places, { borderColor: colours.divider }]}>
              <View style={[styles.place, isWide && [styles.left, { borderColor: colours.divider }]]}>{card(item.pois[0])}</View>
              {isWide && <View style={styles.place}>{item.pois[1] && card(item.pois[1])}</View>}
            </View>
          )
        }
      />
    </View>
  )
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  wideList: { width: '100%', maxWidth: 1280, alignSelf: 'center', paddingHorizontal: 24 },
  places: { flexDirection: 'row', borderBottomWidth: 1 },
  place: { flex: 1 },
  left: { borderRightWidth: StyleSheet.hairlineWidth },
})
