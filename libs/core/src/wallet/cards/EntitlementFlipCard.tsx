import { FlipView } from '@widgets/FlipView'
import { type Animated, View } from 'react-native'
import type { WalletRecord } from '../walletRecord'
import { entitlementFlipCardVariants } from './cardLooks'
import { useEntitlementCardComponents } from './useEntitlementCardComponents'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    EntitlementFlipCard: EntitlementFlipCardProps
  }
}

export type FlipProps = {
  /** shared by all cards on the screen: 0 shows the front, 1 the back */
  flip: Animated.Value
  /** whether the card shows its back, or is flipping to it */
  flipped: boolean
}

type EntitlementFlipCardProps = FlipProps & {
  /** undefined if the record has been removed meanwhile */
  entitlement?: WalletRecord
  /** position of the card in its stack, from 1 */
  passIndex: number
  passTotal: number
  zuStyle?: typeof entitlementFlipCardVariants
  classNames?: Parameters<typeof entitlementFlipCardVariants>[0]
  className?: string
}

/** One page of the card pager: a card with a front and a back. */
export function EntitlementFlipCard({
  entitlement,
  passIndex,
  passTotal,
  flip,
  flipped,
  zuStyle = entitlementFlipCardVariants,
  classNames,
  className,
}: EntitlementFlipCardProps) {
  const classes = zuStyle(classNames)
  const { EntitlementCardFront, EntitlementCardBack } = useEntitlementCardComponents(entitlement)
  const front = entitlement && EntitlementCardFront && (
    <EntitlementCardFront entitlement={entitlement} passIndex={passIndex} passTotal={passTotal} />
  )
  return (
    <View className={classes.page(className)}>
      {entitlement && (
        <View className={classes.flipContainer()}>
          <FlipView
            progress={flip}
            isFlipped={flipped}
            style={{ flex: 1 }}
            front={<View className={classes.flipFace()}>{front}</View>}
            back={<View className={classes.flipFace()}>{EntitlementCardBack && <EntitlementCardBack entitlement={entitlement} />}</View>}
          />
        </View>
      )}
    </View>
  )
}
