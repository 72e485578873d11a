import { useNow } from '@events/times/now'
import type { FlashListRef } from '@shopify/flash-list'
import { AfterPaint } from '@widgets/AfterPaint'
import { inertProps } from '@widgets/inertProps'
import { Activity, useRef, useState } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { HeroBand } from '../card/HeroBand'
import { countActiveFilters } from '../filters/FilterAxis'
import { FilterSheet } from '../filters/FilterSheet'
import { resolvePoiTextStyles } from '../look/PoiTextStyles'
import { useResponsiveLayout } from '../look/useResponsiveLayout'
import { visibleOnCanvas } from '../look/visibleOnCanvas'
import { MenuButton } from '../modules/MenuButton'
import { ModuleMenu } from '../modules/ModuleMenu'
import { buildEntries } from '../modules/menuEntries'
import { SortSheet } from '../order/SortSheet'
import { anyPoiHasTandri } from '../order/tandri'
import { CategoryTabs } from './CategoryTabs'
import type { ListRow } from './listRows'
import { singleCategoryTitle, venueTitle } from './listTitle'
import { PlaceRows } from './PlaceRows'
import type { PoiListProps } from './PoiListProps'
import { TitleRow } from './TitleRow'
import { Toolbar } from './Toolbar'
import { useListChoices } from './useListChoices'
import { usePrefetch } from './usePrefetch'

const isBrowser = Platform.OS === 'web'

/** All places of a venue, with tabs, filters and sorting. */
export function PoiListCmp(props: PoiListProps) {
  const { config, venueMode = 'unknown', userLocation, hideHero = false, hero, headerTitle, language } = props
  const { modules, venueId = '', bottomInset = 0, isAway = false, isCovered = false, lastUpdated, onBackPress } = props
  const { isWide } = useResponsiveLayout()
  const now = useNow()
  const colours = visibleOnCanvas(props.colours)
  const text = resolvePoiTextStyles(props.textStyles)

  const list = useRef<FlashListRef<ListRow>>(null)
  // scroll to the top after every change
  const choices = useListChoices(props, now, () => list.current?.scrollToOffset({ offset: 0, animated: false }))
  const { places, categoryIds, filterState, sortKey, resetFilters } = choices
  const { offeredPois, offeredCategoryIds, tabs, axes, sorted } = places
  usePrefetch(sorted)

  const [openSheet, setOpenSheet] = useState<'sort' | 'filter' | 'menu' | null>(null)
  const close = () => setOpenSheet(null)
  if (isAway && openSheet) setOpenSheet(null)

  const activeCount = countActiveFilters(filterState)
  const categoryTitle = singleCategoryTitle(offeredPois, offeredCategoryIds)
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
      <View {...inertProps(openSheet === 'menu')} style={styles.screen}>
        {!hideHero && <HeroBand hero={hero} accentColor={colours.primary} height={isWide ? 104 : 72} />}
        <TitleRow {...look} title={headerTitle || categoryTitle || venueTitle(config, language)} onBackPress={onBackPress}>
          {entries.length > 0 && <MenuButton colour={colours.primaryText} onPress={() => setOpenSheet('menu')} />}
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
            onTabPress={choices.changeTab}
          />
        )}
        <Toolbar
          {...look}
          lastUpdated={venueMode === 'in-venue' ? lastUpdated : null}
          now={now}
          activeCount={activeCount}
          onSort={() => setOpenSheet('sort')}
          onFilter={() => setOpenSheet('filter')}
        />
        <AfterPaint>
          <Activity mode={isCovered && isBrowser ? 'hidden' : 'visible'}>
            <PlaceRows
              // other categories are a new list, which starts at the top
              key={offeredCategoryIds?.join()}
              {...props}
              {...look}
              ref={list}
              venueMode={venueMode}
              places={places}
              callbacks={callbacks}
              isMixed={!categoryIds.length && !categoryTitle}
              onReset={activeCount ? resetFilters : undefined}
            />
          </Activity>
        </AfterPaint>
      </View>

      <ModuleMenu {...look} entries={entries} bottomInset={bottomInset} visible={openSheet === 'menu'} onClose={close} />
      <SortSheet
        {...look}
        selected={sortKey}
        venueMode={venueMode}
        hasUserLocation={Boolean(userLocation)}
        hasTandri={anyPoiHasTandri(offeredPois)}
        visible={openSheet === 'sort'}
        onSelect={(key) => {
          choices.changeOrder(key)
          close()
        }}
        onClose={close}
      />
      <FilterSheet
        {...look}
        axes={axes}
        state={filterState}
        activeCount={activeCount}
        resultCount={sorted.length}
        visible={openSheet === 'filter'}
        onChange={choices.changeFilter}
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
