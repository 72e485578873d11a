/*
 * Fills its parent with a `LoadingState`, whose title and text use the same `Plan` elements as
 * `EmptyPlan`, so both screens share their text styles.
 */
import { type LookProps, useLook } from '@core/brand/useLook'
import { createVariants } from '@core/brand/variants'
import { LoadingState } from '@core/ui/LoadingState'
import { View } from 'react-native'
import { loadingPlanColours } from './planLooks'

/**
 * Without `flex-1` the view would only be as tall as its content, instead of filling the space its
 * parent offers.
 */
const loadingPlanVariants = createVariants({ base: 'flex-1' })

/** Shown while the saved plan is loading and the phone has no items yet. */
export function LoadingPlan(look: LookProps<typeof loadingPlanColours, typeof loadingPlanVariants>) {
  const { colours, classes } = useLook(look, loadingPlanColours, loadingPlanVariants)
  return (
    <View testID="PlanActivityIndicator" className={classes.base()}>
      <LoadingState
        colour={colours.loadingSpinner}
        title={{ component: 'Plan', element: 'emptyTitle', textId: 'PlanLoadingTitle' }}
        text={{ component: 'Plan', element: 'emptySubtitle', textId: 'PlanLoadingSubtitle' }}
      />
    </View>
  )
}
