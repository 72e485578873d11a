/*
 * Draws one tab for each entry of `tabs` and keeps no selection itself: the parent passes the
 * current `tab` and learns of a press through `onChoose`. The colours and classes arrive already
 * resolved by the parent's `useLook`, so this component only picks between the active and inactive
 * set.
 */
import { useZuActivePalette } from '@core/brand/palettes'
import type { useLook } from '@core/brand/useLook'
import { textColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { View } from 'react-native'
import type { planItemBrowserColours, planItemBrowserVariants } from './planLooks'

/**
 * Derived from what `useLook` returns for these colours and variants, so it follows any change to
 * them in `planLooks`. `CategoryChips` takes the same look.
 */
export type BrowserLook = ReturnType<typeof useLook<typeof planItemBrowserColours, typeof planItemBrowserVariants>>

/**
 * The keys are the values passed to `onChoose`, and their order here is the order on screen. The
 * values are text ids. A new entry adds a tab and widens `BrowserTab`.
 */
const tabs = { events: 'PlanEvents', pois: 'PlanPointsOfInterest' }
export type BrowserTab = keyof typeof tabs

type BrowserTabsProps = BrowserLook & { tab: BrowserTab; onChoose: (tab: BrowserTab) => void }

export function BrowserTabs({ tab, onChoose, colours, classes }: BrowserTabsProps) {
  const { canvas, textPrimary } = useZuActivePalette()
  return (
    <View accessibilityRole="tablist" className={classes.browseTabsRow()}>
      {(Object.keys(tabs) as BrowserTab[]).map((name) => {
        // Pressing the active tab also calls `onChoose`, with the name it already has, so the
        // parent must accept a repeated choice.
        const isActive = name === tab
        const surface = (isActive ? colours.browseTabActiveBackground : colours.browseTabInactiveBackground) ?? canvas
        const foreground = (isActive ? colours.browseTabActiveLabel : colours.browseTabInactiveLabel) ?? textPrimary
        return (
          <PressableScale
            key={name}
            accessibilityRole="tab"
            aria-selected={isActive}
            onPress={() => onChoose(name)}
            className={classes.browseTabButton()}
            style={{ backgroundColor: surface, borderColor: isActive ? colours.browseTabActiveBorder : colours.browseTabInactiveBorder }}
          >
            <ZuText
              component="Plan"
              element={isActive ? 'browseTabActive' : 'browseTabInactive'}
              textId={tabs[name]}
              style={{ color: textColourOn(surface, foreground, textPrimary) }}
            />
          </PressableScale>
        )
      })}
    </View>
  )
}
