/*
 * Lays the passes of a stack out in a horizontal `SnapRow` and paints the surroundings to match
 * the visible one. When a scroll ends, the row reports the page; that index selects the colour and
 * images, the highlighted dot and the cards to mount. `flip` and `flipped` belong to the parent
 * and are only passed on to the cards and the footer. A removed record keeps its page, which then
 * stays empty.
 */
import { useZuComponents } from '@core/brand/components'
import { type LookProps, useLook } from '@core/brand/useLook'
import { useBlobImageFile } from '@core/state/content/useBlob'
import { iconColourOn } from '@core/ui/iconColourOn'
import { useProfileLoginButtonBottomOffset, useTabBarHidden } from '@core/ui/tabs/tabBarVisibility'
import { afterInteractions } from '@device/appState'
import { SnapRow } from '@widgets/SnapRow'
import { Fragment, useEffect, useState } from 'react'
import { Image, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getImageUrl } from '../getImageUrl'
import type { WalletRecord } from '../walletRecord'
import { entitlementLanePagerColours, entitlementLanePagerVariants } from './cardLooks'
import type { FlipProps } from './EntitlementFlipCard'
import { headerTop } from './headerTop'
import { LaneBackground } from './LaneBackground'
import { LaneFooter } from './LaneFooter'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    EntitlementLanePager: EntitlementLanePagerProps
  }
}

type EntitlementLanePagerProps = LookProps<typeof entitlementLanePagerColours, typeof entitlementLanePagerVariants> &
  FlipProps & {
    /** undefined for records that have been removed meanwhile */
    entitlements: (WalletRecord | undefined)[]
    /**
     * Counts from 0, whereas `passIndex` and the spoken label count from 1. It only sets the first
     * value of `page`; a later change does not move it.
     */
    initialIndex: number
    /** called when the guest swipes, even if the row returns to the same card */
    onMomentumScrollBegin: () => void
  }

/** The logo needs this much height between the safe areas, in points. On lower screens it would leave too little room for the ticket. */
const minHeightForLogo = 740

/** The passes of one stack, side by side, on the background colour and image of the visible one. */
export function EntitlementLanePager({
  entitlements,
  initialIndex,
  flip,
  flipped,
  onMomentumScrollBegin,
  ...look
}: EntitlementLanePagerProps) {
  const { colours, classes } = useLook(look, entitlementLanePagerColours, entitlementLanePagerVariants)
  const { width, height } = useWindowDimensions()
  const { top, bottom } = useSafeAreaInsets()
  const { isTabBarHidden } = useTabBarHidden()
  const { bottomOffset } = useProfileLoginButtonBottomOffset()
  const EntitlementFlipCard = useZuComponents('EntitlementFlipCard')

  const [page, setPage] = useState(initialIndex)
  // A removed record, or one without a display class, gives an empty object, so the colour falls
  // back and there are no images.
  const { color, image, backgroundImage } = entitlements[page]?.displayClass ?? {}
  // `||` skips an empty colour as well as a missing one. With black as the last resort, the dots
  // have a surface colour to be matched against.
  const surface = color || colours.pageBackground || '#000000'
  const background = useBlobImageFile(getImageUrl(backgroundImage))
  // Shown only if there is no background image and the screen is high enough: 852 points with
  // insets of 59 and 34 leave 759, which is enough for the logo, while 667 with insets of 20 and 0
  // leave 647, which is not.
  const logo = useBlobImageFile(getImageUrl(image))
  // Includes removed records, so the total and the number of dots do not change when one
  // disappears.
  const total = entitlements.length
  const [renderedNeighbours, setRenderedNeighbours] = useState(0)
  // Until this fires only the pressed card is mounted, which keeps the opening transition light.
  // Afterwards the cards next to the visible one are mounted too, so a swipe finds them ready.
  useEffect(() => afterInteractions(() => setRenderedNeighbours(1)), [])

  // The padding above the cards builds on `headerTop`, which also places the buttons of
  // `EntitlementDetailsScreen`, so the two move together. The spacer at the end keeps at least 8
  // points if the tab bar is hidden: an inset of 0 gives 8, one of 34 stays 34.
  return (
    <View className={classes.lane()} style={{ width, height, backgroundColor: surface }}>
      <LaneBackground image={background} className={classes.backgroundImage()} />
      <View className={classes.pagerArea()} style={{ paddingTop: headerTop(top) + 44 }}>
        <SnapRow pageWidth={width} initialPage={initialIndex} onRelease={onMomentumScrollBegin} onScrollEnd={setPage}>
          {entitlements.map((entitlement, index) => (
            <Fragment key={entitlement?.id ?? `empty-${index}`}>
              {Math.abs(index - page) <= renderedNeighbours && EntitlementFlipCard && (
                <EntitlementFlipCard entitlement={entitlement} passIndex={index + 1} passTotal={total} flip={flip} flipped={flipped} />
              )}
            </Fragment>
          ))}
        </SnapRow>
      </View>
      <LaneFooter flip={flip} flipped={flipped} className={classes.footer()}>
        {total > 1 && (
          <View className={classes.dots()} accessible accessibilityRole="image" accessibilityLabel={`Pass ${page + 1} of ${total}`}>
            {entitlements.map((_, index) => (
              <View
                // biome-ignore lint/suspicious/noArrayIndexKey: dots have no id
                key={index}
                className={classes.dot()}
                style={{ backgroundColor: iconColourOn(surface, colours.dot ?? '#FFFFFF'), opacity: index === page ? 1 : 0.4 }}
              />
            ))}
          </View>
        )}
        {!background && logo && height - top - bottom >= minHeightForLogo && (
          <View className={classes.logoWrap()}>
            <Image source={logo} resizeMode="contain" className={classes.logo()} />
          </View>
        )}
      </LaneFooter>
      <View style={{ height: isTabBarHidden ? Math.max(bottom, 8) : bottomOffset }} />
    </View>
  )
}
