/*
 * Shows an icon in a coloured circle, a title, a subtitle and one button, over a `Hills` drawing
 * in the button's colour. It holds no state: the look props give colours and classes, and a press
 * on the button goes straight to `onStartBrowsing`.
 */
import { type LookProps, useLook } from '@core/brand/useLook'
import { iconColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { Hills } from '@widgets/Hills'
import { PressableScale } from '@widgets/PressableScale'
import { ScrollView, View } from 'react-native'
import { FilledPlanIcon } from './FilledPlanIcon'
import { emptyPlanColours, emptyPlanVariants } from './planLooks'

/**
 * Merges an entry into the `ComponentSlots` interface, which ties the slot name `EmptyPlan` to
 * these props. It affects type checking only and emits no code, so the key and the props type must
 * be kept in step by hand.
 */
declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    EmptyPlan: EmptyPlanProps
  }
}

type EmptyPlanProps = LookProps<typeof emptyPlanColours, typeof emptyPlanVariants> & { onStartBrowsing: () => void }

/** Shown while the plan has no items. */
export function EmptyPlan({ onStartBrowsing, ...look }: EmptyPlanProps) {
  // `onStartBrowsing` is taken out of the props first, so that `look` holds only what `useLook`
  // expects.
  const { colours, classes } = useLook(look, emptyPlanColours, emptyPlanVariants)
  // The defaults apply only when a colour is undefined. `circle` is also handed to `iconColourOn`,
  // and `button` also colours the hills, so changing either affects two places. The button's text
  // colour has no default here.
  const {
    emptyStateIconBackground: circle = '#FFFFFF',
    emptyStateIcon = '#FFFFFF',
    startBrowseButtonBackground: button = '#000000',
  } = colours
  // `flexGrow: 1` lets short content fill the height of the scroll view, while longer content
  // still scrolls. The bottom padding keeps free space below the button.
  return (
    <View className={classes.base()}>
      <Hills colour={button} />
      <ScrollView contentContainerStyle={{ flexGrow: 1, paddingBottom: 140 }}>
        <View className={classes.stateContentContainer()}>
          <View className={classes.emptyIconContainer()} style={{ backgroundColor: circle }}>
            <FilledPlanIcon width={40} height={40} color={iconColourOn(circle, emptyStateIcon)} />
          </View>
          <ZuText component="Plan" element="emptyTitle" textId="PlanEmptyTitle" />
          <View className={classes.emptySubtitleWrapper()}>
            <ZuText component="Plan" element="emptySubtitle" textId="PlanEmptySubtitle" />
          </View>
          <PressableScale
            accessibilityRole="button"
            onPress={onStartBrowsing}
            className={classes.startBrowseButton()}
            style={{ backgroundColor: button }}
          >
            <ZuText
              component="PrimaryButton"
              element="primaryButtonActive"
              textId="PlanStartBrowsing"
              style={{ color: colours.startBrowseButtonTextColour }}
            />
          </PressableScale>
        </View>
      </ScrollView>
    </View>
  )
}
