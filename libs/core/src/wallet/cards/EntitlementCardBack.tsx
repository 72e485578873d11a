/*
 * Renders the back of a ticket as one scrolling column. `resolveEntitlementDetails` turns the
 * record and the venue's time zone into guest name, grid fields and terms, whereas title,
 * instructions and description are read from the record one by one. Apart from the title, parts
 * without content are left out together with their headings, so a sparse record gives a shorter
 * card.
 */
import { type LookProps, useLook } from '@core/brand/useLook'
import { useAppSelector } from '@core/state/store/store'
import { ZuText } from '@core/ui/ZuText'
import { selectVenueTimezone } from '@core/venues/venue'
import { ScrollView, View } from 'react-native'
import type { WalletRecord } from '../walletRecord'
import { type CardLabel, resolveEntitlementDetails } from './cardLabels'
import { entitlementCardBackColours, entitlementCardBackVariants } from './cardLooks'
import { getEntitlementDisplayValue } from './entitlementValues'

/**
 * Declaration merging adds this member to the interface that the other card components extend too.
 * It exists for the type checker only and leaves no code at run time.
 */
declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    EntitlementCardBack: EntitlementCardBackProps
  }
}

type EntitlementCardBackProps = LookProps<typeof entitlementCardBackColours, typeof entitlementCardBackVariants> & {
  entitlement: WalletRecord
}

const text = (element: string) => ({ component: 'EntitlementCardBack', element })

/** Ticket details: holder, dates, numbers, instructions and terms. */
export function EntitlementCardBack({ entitlement, ...look }: EntitlementCardBackProps) {
  const { colours, classes } = useLook(look, entitlementCardBackColours, entitlementCardBackVariants)
  const venueTimeZone = useAppSelector(selectVenueTimezone)
  const { guestName, gridFields, terms } = resolveEntitlementDetails(entitlement, { venueTimeZone })
  const instructions = getEntitlementDisplayValue(entitlement, 'instructions')
  // Instructions win over the description, and the two are not shown together. A record with only
  // a description gets the heading `Description` above that text.
  const explanation = instructions ?? getEntitlementDisplayValue(entitlement, 'description')

  // `titleId` is a text id, whereas `body` is content of the record and is shown as it is.
  const section = (titleId: string, body: string) => (
    <View className={classes.section()}>
      <ZuText {...text('sectionHeading')} textId={titleId} />
      <ZuText {...text('sectionBody')} text={body} />
    </View>
  )
  return (
    <View className={classes.base()} style={{ backgroundColor: colours.cardBackground }}>
      <ScrollView
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        className={classes.scroll()}
        contentContainerClassName={classes.content()}
      >
        <ZuText accessibilityRole="header" {...text('title')} text={getEntitlementDisplayValue(entitlement, 'title')} numberOfLines={3} />
        {guestName && (
          <View className={classes.guestField()}>
            <Field {...guestName} />
          </View>
        )}
        {gridFields.length > 0 && (
          <View className={classes.grid()}>
            {gridFields.map(({ key, ...field }) => (
              <View key={key} className={classes.gridItem()}>
                <Field {...field} />
              </View>
            ))}
          </View>
        )}
        {explanation && section(instructions ? 'Instructions' : 'Description', explanation)}
        {terms && section('TermsAndConditions', terms)}
      </ScrollView>
    </View>
  )
}

/**
 * Leaves out `key` because React keeps that prop for itself: the grid sets it on the wrapping View
 * and spreads only the rest.
 */
const Field = ({ labelTextId, value }: Omit<CardLabel, 'key'>) => (
  <>
    <ZuText {...text('fieldLabel')} textId={labelTextId} />
    <ZuText {...text('fieldValue')} text={value} />
  </>
)
