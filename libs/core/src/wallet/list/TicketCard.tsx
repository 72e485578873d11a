import { atOpacity } from '@core/brand/colours'
import { useResolveText } from '@core/brand/texts'
import { type LookProps, useLook } from '@core/brand/useLook'
import { ZuText } from '@core/ui/ZuText'
import { RemoteImage } from '@widgets/RemoteImage'
import { useTitleLines } from '@widgets/useTitleLines'
import { LinearGradient } from 'expo-linear-gradient'
import { View } from 'react-native'
import { formatWalletRowValidity } from '../cards/cardDates'
import { getEntitlementDisplayValue, getEntitlementIdLabelTextId } from '../cards/entitlementValues'
import { getImageUrl } from '../getImageUrl'
import type { WalletRecord } from '../walletRecord'
import { TicketShape } from './TicketShape'
import { ticketCardColours, ticketCardVariants } from './ticketLooks'

type TicketCardProps = LookProps<typeof ticketCardColours, typeof ticketCardVariants> & {
  /** the top ticket of the stack */
  entitlement: WalletRecord
  stackCount?: number
  showValidity?: boolean
  onPress: () => void
}

export function countLabelNounTextId({ displayClass, displayName }: WalletRecord, count: number): string {
  const noun = `${displayClass?.type ?? ''} ${displayName ?? ''}`.toLowerCase().includes('voucher') ? 'Voucher' : 'Pass'
  return noun + (count === 1 ? 'Singular' : 'Plural')
}

/** A ticket in the wallet, or a stack of equal tickets. */
export function TicketCard({ entitlement, stackCount = 1, showValidity = false, onPress, ...look }: TicketCardProps) {
  const { colours, classes } = useLook(look, ticketCardColours, ticketCardVariants)
  const resolveText = useResolveText()
  const { color, image } = entitlement.displayClass ?? {}
  const imageUrl = getImageUrl(image)
  const surface = color || colours.cardBackground || '#000000'
  const validity = showValidity ? formatWalletRowValidity(entitlement) : undefined
  const id = getEntitlementDisplayValue(entitlement, 'id')
  const titleLines = useTitleLines()
  const text = { component: 'TicketCard', on: surface }
  return (
    <TicketShape classes={classes} colour={surface} notch={colours.notch} count={stackCount} onPress={onPress}>
      <View className={classes.scrim()}>
        <LinearGradient colors={[surface, atOpacity(colours.scrim ?? '#000000', 0.36)]} style={fill} />
      </View>
      <View className={classes.content()}>
        <View>
          <ZuText {...text} element="ticketDesc" text={getEntitlementDisplayValue(entitlement, 'title')} numberOfLines={2} />
          {validity && (
            <View className={classes.validityRow()}>
              <ZuText {...text} element="ticketValidity" textId={validity.labelTextId} textAddOn={validity.value} numberOfLines={2} />
            </View>
          )}
        </View>
        <View>
          {id && (
            <ZuText
              {...text}
              element="ticketID"
              text={`${resolveText(getEntitlementIdLabelTextId(entitlement))}: ${id}`}
              numberOfLines={titleLines}
              ellipsizeMode="middle"
            />
          )}
          {stackCount > 1 && (
            <View className={classes.stackBadge()} style={{ backgroundColor: colours.stackBadgeBackground }}>
              <ZuText
                component="TicketCard"
                element="stackCount"
                on={colours.stackBadgeBackground}
                text={`${stackCount} ${resolveText(countLabelNounTextId(entitlement, stackCount))}`}
              />
            </View>
          )}
        </View>
      </View>
      {imageUrl && (
        <View className={classes.imageWrap()}>
          <RemoteImage source={imageUrl} fit="contain" className={classes.image()} />
        </View>
      )}
    </TicketShape>
  )
}

// LinearGradient does not support classes
const fill = { position: 'absolute', inset: 0 } as const
