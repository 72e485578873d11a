import { useZuComponents } from '@core/brand/components'
import { type LookProps, useLook } from '@core/brand/useLook'
import { openRideList } from '@core/queue/openRideList'
import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'
import { CardAction } from './CardAction'
import { CardDetail } from './CardDetail'
import { formatMirvCardValidity } from './cardDates'
import { mirvSessionCardFrontColours, mirvSessionCardFrontVariants } from './cardLooks'
import type { QueueCardFrontProps } from './EntitlementCardFront'
import { useTandriEntitlementActivation } from './useTandriEntitlementActivation'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    MirvSessionCardFront: MirvSessionCardFrontProps
  }
}

type MirvSessionCardFrontProps = LookProps<typeof mirvSessionCardFrontColours, typeof mirvSessionCardFrontVariants> & QueueCardFrontProps

const card = 'MirvSessionCardFront'

/** The active session of the virtual queue, with a button to choose a ride. */
export function MirvSessionCardFront({ entitlement, ...look }: MirvSessionCardFrontProps) {
  const { colours, classes } = useLook(look, mirvSessionCardFrontColours, mirvSessionCardFrontVariants)
  const FastTrackLogo = useZuComponents('FastTrackLogo')
  const { canReserve, attractionsCategoryId } = useTandriEntitlementActivation()
  const validity = formatMirvCardValidity(entitlement)
  return (
    <View className={classes.base()} style={{ backgroundColor: colours.cardBackground }}>
      <View className={classes.top()}>
        <ZuText accessibilityRole="header" component={card} element="title" textId="FastTrackActive" numberOfLines={2} />
        <View className={classes.puck()} style={{ backgroundColor: colours.puckBackground }}>
          {FastTrackLogo && <FastTrackLogo size={74} />}
        </View>
        {canReserve && (
          <CardAction
            className={classes.primaryButton()}
            component={card}
            element="primaryButton"
            textId="FastTrackRides"
            testID="session-choose-ride-button"
            onPress={() => openRideList(attractionsCategoryId)}
          />
        )}
      </View>
      <View className={classes.divider()}>
        <View className={classes.dividerLine()} style={{ backgroundColor: colours.divider }} />
      </View>
      <View className={classes.details()}>
        {validity && (
          <CardDetail component={card} labelElement="detailLabel" valueElement="detailValue" labelTextId="DatesValid" value={validity} />
        )}
      </View>
    </View>
  )
}
