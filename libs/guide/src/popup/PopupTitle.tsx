/*
 * Renders the heading of the popup and below it a row of category chips, the status pill and the
 * plan button, then the distance. The venue mode decides whether the distance appears and,
 * together with the visibility setting, whether the status does. The host's callbacks for its
 * modules are bundled into one context, from which each category gets its press handler or null. A
 * chip without a handler is plain and cannot be pressed.
 */
import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { StyleSheet, View } from 'react-native'
import { categoryLauncher } from '../categories/categoryLauncher'
import { CachedImage } from '../images/CachedImage'
import { iconUrl } from '../images/getImageUrl'
import { fontOf } from '../look/fontOf'
import { Pill } from '../look/Pill'
import type { PoiColours } from '../look/PoiColours'
import type { PoiTextStyles } from '../look/PoiTextStyles'
import { useResponsiveLayout } from '../look/useResponsiveLayout'
import type { PoiCategory, TipboardPoi } from '../records/TipboardPoi'
import { titleOf } from '../records/titleOf'
import { pillColours } from '../status/pillColours'
import { shouldShowWaitTimes } from '../status/shouldShowWaitTimes'
import type { GuestPlan, PoiPopupProps } from './PoiPopupProps'

/**
 * The text styles are required here, as the popup has already filled in the defaults.
 */
type PopupTitleProps = Omit<PoiPopupProps, 'poi' | 'text'> & { poi: TipboardPoi; text: PoiTextStyles }

/** The name of the place, with its categories, wait time and distance, and a button for the guest's plan. */
export function PopupTitle(props: PopupTitleProps) {
  const { poi, status, colours, text, plan, venueMode = 'unknown', waitTimesVisibility = 'in-venue', distanceMetres } = props
  const { isWide } = useResponsiveLayout()
  const { displayCategories = [] } = poi
  // A status that may not be shown becomes null at this point, so the pill and the check for an
  // empty row below cannot disagree.
  const shownStatus = shouldShowWaitTimes(waitTimesVisibility, venueMode) ? status : null
  // The same context serves all categories. A callback may be undefined if the host does not offer
  // that module.
  const context = {
    modules: props.modules,
    venueId: props.venueId,
    callbacks: {
      map: props.onOpenVenueMap,
      events: props.onOpenEventsList,
      activities: props.onOpenActivities,
      webcams: props.onOpenWebcams,
    },
    loggerPrefix: '[PoiPopup]',
  }
  // The row is left out when it would be empty, since the block's gap would otherwise leave a
  // blank space. The chips' container stays even without categories: it takes up the free width
  // and so keeps the pill and the button on the right. The distance is tested by type and not by
  // truth, so 0 gives "0 m away" while null gives nothing, and 12.6 is rounded to "13 m away".
  return (
    <View style={styles.block}>
      <ScalableText accessibilityRole="header" style={[text.cardTitle, { color: colours.primaryText }, isWide && { fontSize: 22 }]}>
        {titleOf(poi)}
      </ScalableText>
      {(displayCategories.length > 0 || plan?.onAddToPlan || shownStatus) && (
        <View style={styles.row}>
          <View style={styles.chips}>
            {displayCategories.map((category) => (
              <Chip
                key={category.id ?? category.label}
                category={category}
                colours={colours}
                text={text}
                onPress={categoryLauncher(category, context)}
              />
            ))}
          </View>
          {shownStatus && (
            <Pill
              accessible
              accessibilityLabel={`Status ${shownStatus.label}`}
              label={shownStatus.label}
              {...pillColours(shownStatus, colours)}
              text={text}
              style={styles.status}
            />
          )}
          {plan?.onAddToPlan && <PlanButton plan={plan} poiId={poi.id} colours={colours} text={text} />}
        </View>
      )}
      {venueMode === 'in-venue' && typeof distanceMetres === 'number' && (
        <ScalableText maxFontSizeMultiplier={0} style={[text.body, { color: colours.secondaryText, fontSize: 13 }]}>
          {Math.round(distanceMetres)} m away
        </ScalableText>
      )}
    </View>
  )
}

type LookProps = { colours: PoiColours; text: PoiTextStyles }
/**
 * Null means that the category opens nothing.
 */
type ChipProps = LookProps & { category: PoiCategory; onPress: (() => void) | null }

function Chip({ category, colours, text, onPress }: ChipProps) {
  const { isWide } = useResponsiveLayout()
  // The id stands in for a missing or empty label, also in the accessibility label.
  const label = category.label || category.id || ''
  // With an empty icon URL, the chip shows its label alone.
  const icon = iconUrl(category.images, { cropOverride: 'fit-in/40x40/' })
  const content = (
    <>
      {icon !== '' && <CachedImage uri={icon} fit="contain" tintColor={colours.canvas} style={styles.icon} />}
      <ScalableText style={[fontOf(text.bodyBold), { color: colours.canvas, fontSize: isWide ? 11 : 10 }]}>{label}</ScalableText>
    </>
  )
  const look = [styles.chip, { backgroundColor: colours.link }]
  // A plain view keeps screen readers from announcing a link that leads nowhere. Both variants
  // share look and content, so they differ only in how they react.
  if (!onPress) return <View style={look}>{content}</View>
  return (
    <PressableScale accessibilityRole="link" accessibilityLabel={`Open ${label}`} hitSlop={6} onPress={onPress} style={look}>
      {content}
    </PressableScale>
  )
}

/**
 * The counterpart for places of the toggle in the list of shows. It appears only if the host can
 * add to the plan, reads the state from the host on each render, and does nothing on a press if
 * the place is in the plan but the host has no callback for removing.
 */
function PlanButton({ plan, poiId, colours, text }: LookProps & { plan: GuestPlan; poiId: string }) {
  const isInPlan = plan.isInPlan('poi', poiId)
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={isInPlan ? 'Remove from plan' : 'Add to plan'}
      aria-selected={isInPlan}
      hitSlop={8}
      onPress={() => (isInPlan ? plan.onRemoveFromPlan : plan.onAddToPlan)?.('poi', poiId)}
      style={[styles.chip, { backgroundColor: isInPlan ? colours.pillTextGreen : colours.secondary }]}
    >
      <ScalableText style={[fontOf(text.bodyMedium), { color: colours.canvas, fontSize: 12 }]}>
        {isInPlan ? '✓ Added' : 'Add to my plan'}
      </ScalableText>
    </PressableScale>
  )
}

/**
 * The plan button uses the chip style too, so a change to it affects both. The status has the same
 * minimum height of 32, which keeps the row even while its items are aligned at the top.
 */
const styles = StyleSheet.create({
  block: { gap: 12, paddingHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: { minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 12, borderRadius: 100 },
  icon: { width: 12, height: 12 },
  status: { minHeight: 32, paddingHorizontal: 14 },
})
