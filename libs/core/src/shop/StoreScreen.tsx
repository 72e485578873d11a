import { useZuComponents } from '@core/brand/components'
import { useZuActivePalette } from '@core/brand/palettes'
import { type LookProps, useLook } from '@core/brand/useLook'
import { createVariants } from '@core/brand/variants'
import type { StoreCard as StoreCardItem, StoreData } from '@core/state/content/cmsDocument'
import { selectIsStoreConfigPending, selectStoreData } from '@core/state/content/dynamicConfig'
import { useAppSelector } from '@core/state/store/store'
import { EmptyState } from '@core/ui/EmptyState'
import { textColourOn } from '@core/ui/iconColourOn'
import { LoadingState } from '@core/ui/LoadingState'
import { useFloatingTabBarBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { ZuText } from '@core/ui/ZuText'
import { BagIcon } from 'phosphor-react-native/src/icons/Bag'
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { PromoBannerHomeCard } from './PromoBannerHomeCard'
import { StoreScreenColours } from './storeScreenLook'
import { useStoreScreenActions } from './useStoreScreenActions'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    StoreScreen: StoreScreenProps
  }
}

type StoreScreenProps = Pick<LookProps<typeof StoreScreenColours, typeof variants>, 'zuColour'>

const variants = createVariants({ base: 'flex-1' })

type Category = NonNullable<StoreData['categories']>[number]

const filterCategories = (categories: Category[], filter: string) =>
  categories
    .map((category) => ({ ...category, cards: category.cards?.filter(({ filters }) => filters?.includes(filter)) }))
    .filter(({ cards }) => cards?.length)

/** The venue's products. A press opens the shop's page with the guest's cart. */
export function StoreScreen({ zuColour }: StoreScreenProps) {
  const { filters = [], categories = [], promo_banner } = useAppSelector(selectStoreData) ?? {}
  const { colours, classes } = useLook({ zuColour }, StoreScreenColours, variants)
  const { screenBackground = '#FFFFFF', categoryTitle = '#000000', noPackagesText = '#000000' } = colours
  const { textPrimary } = useZuActivePalette()
  const { openStoreCard } = useStoreScreenActions()
  const StoreCategoryFilter = useZuComponents('StoreCategoryFilter')
  const [filter, setFilter] = useState<string>()
  const { bottomOffset } = useFloatingTabBarBottomOffset()

  const shown = filter === undefined ? categories : filterCategories(categories, filter)
  const hasCards = shown.some(({ cards }) => cards?.length)
  if (useAppSelector(selectIsStoreConfigPending)) return <LoadingState coveredHeight={bottomOffset} />
  return (
    <View className={classes.base()} style={{ backgroundColor: screenBackground }}>
      {filters.length > 0 && StoreCategoryFilter && (
        <View className="z-10 pb-2" style={{ backgroundColor: colours.filterOverlayBackground }}>
          <StoreCategoryFilter filters={filters} selectedFilter={filter} onFilterChange={setFilter} />
        </View>
      )}
      <ScrollView className="flex-1" contentContainerStyle={{ flexGrow: 1, paddingBottom: hasCards ? bottomOffset + 16 : 0 }}>
        {promo_banner && <PromoBannerHomeCard promoBanner={promo_banner} />}
        {hasCards ? (
          shown.map((category) => (
            <View key={category.id} className="gap-3 px-4 pt-6">
              <ZuText
                accessibilityRole="header"
                component="StoreScreen"
                element="categoryTitle"
                textId={category.name ?? ''}
                style={{ color: textColourOn(screenBackground, categoryTitle, textPrimary) }}
              />
              <Cards cards={category.cards ?? []} onPress={openStoreCard} />
            </View>
          ))
        ) : (
          <EmptyState
            icon={BagIcon}
            coveredHeight={bottomOffset}
            title={{
              component: 'StoreScreen',
              element: 'emptyStateMessage',
              textId: 'StoreNoFeaturedPackages',
              style: { color: textColourOn(screenBackground, noPackagesText, textPrimary) },
            }}
          />
        )}
      </ScrollView>
    </View>
  )
}

type CardsProps = { cards: StoreCardItem[]; onPress: (card: StoreCardItem) => void }

/** Two cards per row, with equal heights. */
function Cards({ cards, onPress }: CardsProps) {
  const StoreCard = useZuComponents('StoreCard')
  const rows = cards.flatMap((card, index) => (index % 2 ? [] : [[card, cards[index + 1]] as const]))
  if (!StoreCard) return null
  return rows.map(([left, right]) => (
    <View key={left.id} className="flex-row gap-3">
      <StoreCard item={left} onPress={() => onPress(left)} />
      {right ? <StoreCard item={right} onPress={() => onPress(right)} /> : <View className="flex-1" />}
    </View>
  ))
}
