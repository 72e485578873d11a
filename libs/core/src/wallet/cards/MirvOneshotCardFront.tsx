import { useZuComponents } from '@core/brand/components'
import { type LookProps, useLook } from '@core/brand/useLook'
import { useAppSelector } from '@core/state/store/store'
import { openInTabs } from '@core/ui/navigation/openInTabs'
import { ZuText } from '@core/ui/ZuText'
import { selectVenueTimezone } from '@core/venues/venue'
import { View } from 'react-native'
import { getTandriOneshotDetails } from '../tandriRows'
import { CardAction } from './CardAction'
import { CardDetail } from './CardDetail'
import { formatInstantDate } from './cardDates'
import { mirvOneshotCardFrontColours, mirvOneshotCardFrontVariants } from './cardLooks'
import type { QueueCardFrontProps } from './EntitlementCardFront'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    MirvOneshotCardFront: MirvOneshotCardFrontProps
  }
}

type MirvOneshotCardFrontProps = LookProps<typeof mirvOneshotCardFrontColours, typeof mirvOneshotCardFrontVariants> & QueueCardFrontProps

const card = 'MirvOneshotCardFront'
const detail = { component: card, labelElement: 'detailLabel', valueElement: 'detailValue' }

/** A single ride that the guest has bought ("one-shot"). The button opens its reservation, which shows the code for the gate. */
export function MirvOneshotCardFront({ entitlement, ...look }: MirvOneshotCardFrontProps) {
  const { colours, classes } = useLook(look, mirvOneshotCardFrontColours, mirvOneshotCardFrontVariants)
  const FastTrackBoltIcon = useZuComponents('FastTrackBoltIcon')
  const { productName, stateText, reservationId, guestCount } = getTandriOneshotDetails(entitlement) ?? {}
  // `start` is an exact time, so its day depends on the time zone
  const readyDate = formatInstantDate(entitlement.validity?.dateSpan?.start, useAppSelector(selectVenueTimezone))

  function open() {
    if (reservationId) openInTabs('Home', { screen: 'FastTrackUseReservationScreen', params: { reservationId } })
  }

  return (
    <View className={classes.base()} style={{ backgroundColor: colours.cardBackground }}>
      <View className={classes.top()}>
        <ZuText
          accessibilityRole="header"
          component={card}
          element="title"
          text={productName || undefined}
          textId="FastTrackOneShot"
          numberOfLines={2}
        />
        <View className={classes.puck()} style={{ backgroundColor: colours.puckBackground }}>
          {FastTrackBoltIcon && <FastTrackBoltIcon size={64} />}
        </View>
        {stateText && (
          <View className={classes.statePill()} style={{ backgroundColor: colours.statePill }}>
            <ZuText
              component={card}
              element="stateText"
              text={stateText}
              testID="oneshot-front-state"
              style={{ color: colours.statePillText }}
            />
          </View>
        )}
        <CardAction
          className={classes.primaryButton()}
          component={card}
          element="primaryButton"
          textId="FastTrackViewReservation"
          testID="oneshot-view-reservation-button"
          onPress={open}
        />
      </View>
      <View className={classes.divider()}>
        <View className={classes.dividerLine()} style={{ backgroundColor: colours.divider }} />
      </View>
      <View className={classes.details()}>
        {readyDate && <CardDetail {...detail} labelTextId="FastTrackReadyAt" value={readyDate} />}
        {typeof guestCount === 'number' && guestCount !== 0 && (
          <CardDetail {...detail} labelTextId={guestCount === 1 ? 'Guest' : 'Guests'} value={String(guestCount)} />
        )}
      </View>
    </View>
  )
}
