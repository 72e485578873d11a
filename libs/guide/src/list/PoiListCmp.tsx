import { useNow } from '@events/times/now'
import type { FlashListRef } from '@shopify/flash-list'
import { outOfReach } from '@widgets/outOfReach'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HeroBand } from '../card/HeroBand'
import { type AxisState, countActiveFilters, type FilterState, isEventAxis } from '../filters/FilterAxis'
import { FilterSheet } from '../filters/FilterSheet'
import { resolvePoiTextStyles } from '../look/PoiTextStyles'
import { useResponsiveLayout } from '../look/useResponsiveLayout'
import { withReadableInks } from '../look/withReadableInks'
import { MenuButton } from '../modules/MenuButton'
import { ModuleMenu } from '../modules/ModuleMenu'
import { buildEntries } from '../modules/menuEntries'
import { SortSheet } from '../order/SortSheet'
import { type PoiSortKey, resolveInitialSortKey } from '../order/sortPois'
import { anyPoiHasTandri } from '../order/tandri'
import { findEventDominantCategoryId } from '../shows/findEventDominantCategoryId'
import { CategoryTabs } from './CategoryTabs'
import type { ListRow } from './listRows'
import { singleCategoryTitle, venueTitle } from './listTitle'
import { PlaceRows } from './PlaceRows'
import type { PoiListProps } from './PoiListProps'
import { TitleRow } from './TitleRow'
import { Toolbar } from './Toolbar'
import { useInitialChoices } from './useInitialChoices'
import { usePlaces } from './usePlaces'
import { usePrefetch } from './usePrefetch'

const all: string[] = []

/** All places of a venue. The guest's choice lives here, as long as the list does. */
export function PoiListCmp(props: PoiListProps) {
  const { config, venueMode = 'unknown', userLocation, hideHero = false, hero, headerTitle, language } = props
  const { modules, venueId = '', bottomInset = 0, lastUpdated, onBackPress } = props
  const { isWide } = useResponsiveLayout()
  const now = useNow()
  const colours = withReadableInks(props.colours)
  const text = resolvePoiTextStyles(props.textStyles)

  const [categoryIds, setCategoryIds] = useState(all)
  const [filterState, setFilterState] = useState<FilterState>({})
  const [sortKey, setSortKey] = useState(() => resolveInitialSortKey(props.initialSortOrder, Boolean(userLocation)))
  const [layer, setLayer] = useState<'sort' | 'filter' | 'menu' | null>(null)
  const list = useRef<FlashListRef<ListRow>>(null)

  const places = usePlaces(props, { categoryIds, filterState, sortKey }, now)
  const { scope, offeredIds, tabs, axes, sorted, index } = places
  useInitialChoices(props, { tabs, axes, selectCategory: (id) => setCategoryIds([id]), setFilterState })
  usePrefetch(sorted)

  // another choice is another list: it begins at its top
  const toTop = () => list.current?.scrollToOffset({ offset: 0, animated: false })
  const close = () => setLayer(null)

  function changeTab(id: string | null) {
    setFilterState({})
    setCategoryIds(id === null ? all : [id])
    toTop()
  }
  function changeFilter(label: string, state: AxisState | null) {
    const busiest = state && !categoryIds.length && isEventAxis(state) ? findEventDominantCategoryId(scope, index, now) : null
    if (busiest) setCategoryIds([busiest])
    const { [label]: _, ...others } = filterState
    if (!state) setFilterState(others)
    // one that is there already keeps its place
    else setFilterState({ ...filterState, [label]: state })
    toTop()
  }
  function resetFilters() {
    setFilterState({})
    toTop()
  }
  function changeOrder(key: PoiSortKey) {
    setSortKey(key)
    close()
    toTop()
  }

  const activeCount = countActiveFilters(filterState)
  const kindTitle = singleCategoryTitle(scope, offeredIds)
  const callbacks = {
    map: props.onOpenVenueMap,
    events: props.onOpenEventsList,
    activities: props.onOpenActivities,
    webcams: props.onOpenWebcams,
  }
  const entries = buildEntries(modules, venueId, callbacks)
  const look = { colours, text }
  return (
    <View style={[styles.screen, { backgroundColor: colours.canvas }]}>
      <View {...outOfReach(layer === 'menu')} style={styles.screen}>
        {!hideHero && <HeroBand hero={hero} accentColor={colours.primary} height={isWide ? 104 : 72} />}
        <TitleRow {...look} title={headerTitle || kindTitle || venueTitle(config, language)} onBackPress={onBackPress}>
          {entries.length > 0 && <MenuButton colour={colours.primaryText} onPress={() => setLayer('menu')} />}
        </TitleRow>
        {tabs.length > 1 && (
          <CategoryTabs
            tabs={tabs}
            selected={categoryIds}
            accent={colours.primary}
            inactiveColor={colours.secondaryText}
            iconColor={colours.secondaryText}
            borderColor={colours.divider}
            text={text}
            isWide={isWide}
            onTabPress={changeTab}
          />
        )}
        <Toolbar
          {...look}
          lastUpdated={venueMode === 'in-venue' ? lastUpdated : null}
          now={now}
          activeCount={activeCount}
          onSort={() => setLayer('sort')}
          onFilter={() => setLayer('filter')}
        />
        <PlaceRows
          {...props}
          {...look}
          ref={list}
          venueMode={venueMode}
          places={places}
          callbacks={callbacks}
          isMixed={!categoryIds.length && !kindTitle}
          onReset={activeCount ? resetFilters : undefined}
        />
      </View>

      <ModuleMenu {...look} entries={entries} bottomInset={bottomInset} visible={layer === 'menu'} onClose={close} />
      <SortSheet
        {...look}
        selected={sortKey}
        venueMode={venueMode}
        hasUserLocation={Boolean(userLocation)}
        hasTandri={anyPoiHasTandri(scope)}
        visible={layer === 'sort'}
        onSelect={changeOrder}
        onClose={close}
      />
      <FilterSheet
        {...look}
        axes={axes}
        state={filterState}
        activeCount={activeCount}
        resultCount={sorted.length}
        visible={layer === 'filter'}
        onChange={changeFilter}
        onApply={close}
        onReset={() => {
          resetFilters()
          close()
        }}
        onClose={close}
      />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
