import { useZuComponents } from '@core/brand/components'
import { useResolveText } from '@core/brand/texts'
import { type LookProps, useLook } from '@core/brand/useLook'
import { textColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'
import type { WalletRecord } from '../walletRecord'
import { TicketShape } from './TicketShape'
import { mirvSessionCardColours, mirvSessionCardVariants } from './ticketLooks'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    MirvSessionCard: MirvSessionCardProps
  }
}

type MirvSessionCardProps = LookProps<typeof mirvSessionCardColours, typeof mirvSessionCardVariants> & {
  /** the activated passes, one for each guest; without any, only the record of the session */
  entitlements: WalletRecord[]
  onPress: () => void
}

/** The active session of the virtual queue. */
export function MirvSessionCard({ entitlements, onPress, ...look }: MirvSessionCardProps) {
  const { colours, classes } = useLook(look, mirvSessionCardColours, mirvSessionCardVariants)
  const resolveText = useResolveText()
  const FastTrackLogo = useZuComponents('FastTrackLogo')
  const { cardBackground = '#000000', titleText = '#FFFFFF', subtitleText = '#FFFFFF' } = colours
  const count = entitlements.length
  return (
    <TicketShape classes={classes} colour={cardBackground} notch={colours.notch} count={count} onPress={onPress} testID="mirv-session-card">
      <View className={classes.content()}>
        <ZuText
          component="MirvSessionCard"
          element="sessionTitle"
          textId="FastTrackActive"
          numberOfLines={2}
          style={{ color: textColourOn(cardBackground, titleText) }}
        />
        {count > 1 && (
          <View className={classes.subtitleRow()}>
            <ZuText
              component="MirvSessionCard"
              element="sessionSubtitle"
              text={`${count} ${resolveText('Guests')}`}
              testID="session-pass-count"
              style={{ color: textColourOn(cardBackground, subtitleText) }}
            />
          </View>
        )}
      </View>
      <View className={classes.logoWrap()}>{FastTrackLogo && <FastTrackLogo size={64} />}</View>
    </TicketShape>
  )
}
