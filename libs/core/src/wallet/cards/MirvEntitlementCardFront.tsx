import { type LookProps, useLook } from '@core/brand/useLook'
import { openRideList } from '@core/queue/openRideList'
import { useBlobImageFile } from '@core/state/content/useBlob'
import { openInTabs } from '@core/ui/navigation/openInTabs'
import { ZuText } from '@core/ui/ZuText'
import { Image, ScrollView, View } from 'react-native'
import { getImageUrl } from '../getImageUrl'
import { CardAction } from './CardAction'
import { CardDetail } from './CardDetail'
import { formatMirvCardValidity } from './cardDates'
import { mirvEntitlementCardFrontColours, mirvEntitlementCardFrontVariants } from './cardLooks'
import type { QueueCardFrontProps } from './EntitlementCardFront'
import { getEntitlementDisplayValue } from './entitlementValues'
import { useTandriEntitlementActivation, useTandriEntitlementForWalletRow } from './useTandriEntitlementActivation'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    MirvEntitlementCardFront: MirvEntitlementCardFrontProps
  }
}

type MirvEntitlementCardFrontProps = LookProps<typeof mirvEntitlementCardFrontColours, typeof mirvEntitlementCardFrontVariants> &
  QueueCardFrontProps

/** the component whose text styles this card uses */
const card = 'EntitlementCardFront'

/** An entitlement. It has no code for a gate. A pass for the virtual queue may have a button to activate it or to choose a ride. */
export function MirvEntitlementCardFront({ entitlement, ...look }: MirvEntitlementCardFrontProps) {
  const { colours, classes } = useLook(look, mirvEntitlementCardFrontColours, mirvEntitlementCardFrontVariants)
  const { canActivate, canReserve, attractionsCategoryId } = useTandriEntitlementActivation()
  const { needsActivation, isInPlay } = useTandriEntitlementForWalletRow(entitlement.id)
  const image = useBlobImageFile(getImageUrl(entitlement.displayClass?.image))
  const validity = formatMirvCardValidity(entitlement)
  const description = getEntitlementDisplayValue(entitlement, 'description')

  const action = (textId: string, onPress: () => void) => (
    <CardAction className={classes.primaryButton()} component={card} element="activateButton" textId={textId} onPress={onPress} />
  )
  return (
    <View className={classes.base()} style={{ backgroundColor: colours.cardBackground }}>
      <View className={classes.top()}>
        <ZuText
          accessibilityRole="header"
          component={card}
          element="title"
          text={getEntitlementDisplayValue(entitlement, 'title')}
          numberOfLines={2}
        />
        {image && (
          <View className={classes.imageWrap()}>
            <Image source={image} resizeMode="contain" className={classes.image()} />
          </View>
        )}
        {canActivate && needsActivation
          ? action('FastTrackActivate', () => openInTabs('Home', { screen: 'FastTrackActivationScreen' }))
          : canReserve && isInPlay && action('FastTrackRides', () => openRideList(attractionsCategoryId))}
      </View>
      <View className={classes.divider()}>
        <View className={classes.dividerLine()} style={{ backgroundColor: colours.divider }} />
      </View>
      <ScrollView nestedScrollEnabled className={classes.bottom()} contentContainerClassName="gap-4">
        {validity && <CardDetail component={card} labelElement="mirvLabel" valueElement="date" labelTextId="DatesValid" value={validity} />}
        {description && (
          <CardDetail
            component={card}
            labelElement="mirvLabel"
            valueElement="description"
            labelTextId="Description"
            value={description}
            className="items-start"
          />
        )}
      </ScrollView>
    </View>
  )
}
