import { useZuComponents } from '@core/brand/components'
import { useResolveText } from '@core/brand/texts'
import { type LookProps, useLook } from '@core/brand/useLook'
import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'
import { getTandriOneshotDetails } from '../tandriRows'
import type { WalletRecord } from '../walletRecord'
import { TicketShape } from './TicketShape'
import { mirvOneshotCardColours, mirvOneshotCardVariants } from './ticketLooks'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    MirvOneshotCard: MirvOneshotCardProps
  }
}

type MirvOneshotCardProps = LookProps<typeof mirvOneshotCardColours, typeof mirvOneshotCardVariants> & {
  entitlements: WalletRecord[]
  onPress: () => void
}

/** One or more single rides of the virtual queue. */
export function MirvOneshotCard({ entitlements, onPress, ...look }: MirvOneshotCardProps) {
  const { colours, classes } = useLook(look, mirvOneshotCardColours, mirvOneshotCardVariants)
  const resolveText = useResolveText()
  const FastTrackBoltIcon = useZuComponents('FastTrackBoltIcon')
  const count = entitlements.length
  const { productName, stateText } = (entitlements[0] && getTandriOneshotDetails(entitlements[0])) ?? {}
  return (
    <TicketShape
      classes={classes}
      colour={colours.cardBackground}
      notch={colours.notch}
      count={count}
      onPress={onPress}
      testID="mirv-oneshot-card"
    >
      <View className={classes.content()}>
        <View>
          <ZuText
            component="MirvOneshotCard"
            element="title"
            text={(count === 1 && productName) || resolveText('FastTrackOneShot')}
            numberOfLines={2}
            testID="oneshot-card-title"
            style={{ color: colours.titleText }}
          />
          {stateText && (
            <ZuText
              component="MirvOneshotCard"
              element="subtitle"
              text={stateText}
              numberOfLines={1}
              testID="oneshot-card-state"
              style={{ color: colours.subtitleText }}
            />
          )}
        </View>
        {count > 1 && (
          <View className={classes.countBadge()} style={{ backgroundColor: colours.countBackground }}>
            <ZuText
              component="MirvOneshotCard"
              element="countLabel"
              text={`${count} ${resolveText('ReservationPlural')}`}
              testID="oneshot-card-count"
              style={{ color: colours.titleText }}
            />
          </View>
        )}
      </View>
      <View className={classes.boltWrap()}>{FastTrackBoltIcon && <FastTrackBoltIcon size={56} />}</View>
    </TicketShape>
  )
}
