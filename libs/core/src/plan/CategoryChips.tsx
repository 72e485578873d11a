/*
 * Draws a horizontally scrolling row of chips, first the one for all categories and then one per
 * category. The parent holds the choice in `chosen` and gets the next one through `onChoose`. Both
 * kinds of chip go through the same `chip` helper, which tells them apart by whether an id is
 * given.
 */
import type { EventCategoryOption } from '@core/points/eventCategories'
import { textColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { ScrollView } from 'react-native'
import type { BrowserLook } from './BrowserTabs'

type CategoryChipsProps = BrowserLook & {
  categories: EventCategoryOption[]
  /**
   * Undefined means that no single category is selected, which makes the chip for all categories
   * the active one.
   */
  chosen?: string
  onChoose: (category?: string) => void
}

/** Selects one category or all. */
export function CategoryChips({ categories, chosen, onChoose, colours, classes }: CategoryChipsProps) {
  // Each pair holds the background first and the label colour second, the order in which `chip`
  // destructures it.
  const allChipColours = {
    active: [colours.allCategoriesActiveBackground, colours.allCategoriesLabelColour],
    inactive: [colours.allCategoriesInactiveBackground, colours.allCategoriesLabelColourUnselected],
  }
  const categoryChipColours = {
    active: [colours.categoryChipActiveBackground, colours.categoryChipActiveLabel],
    inactive: [colours.categoryChipInactiveBackground, colours.categoryChipInactiveLabel],
  }
  const chip = (label: { text?: string; textId?: string }, id?: string) => {
    // With `chosen` undefined, the chip without an id matches and is active. With `chosen` 'a',
    // pressing chip 'a' again passes undefined and so returns to all categories, while pressing
    // 'b' passes 'b'. An id that is not in `categories` leaves every chip inactive.
    const isActive = id === chosen
    const [surface, foreground] = (id === undefined ? allChipColours : categoryChipColours)[isActive ? 'active' : 'inactive']
    return (
      <PressableScale
        key={id ?? ''}
        accessibilityRole="button"
        aria-selected={isActive}
        onPress={() => onChoose(isActive ? undefined : id)}
        className={classes.categoryChip()}
        style={{ backgroundColor: surface }}
      >
        <ZuText
          component="Plan"
          element={isActive ? 'categoryChipActive' : 'categoryChipInactive'}
          {...label}
          style={{ color: textColourOn(surface ?? '#FFFFFF', foreground ?? '#000000') }}
        />
      </PressableScale>
    )
  }
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      className={classes.categoryScroll()}
      contentContainerClassName="gap-2 px-4 py-3"
    >
      {chip({ textId: 'PlanAllCategories' })}
      {categories.map(({ id, label }) => chip({ text: label }, id))}
    </ScrollView>
  )
}
