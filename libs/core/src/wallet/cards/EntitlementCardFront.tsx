/*
 * Renders the front of a ticket in three bands: title, code and order number on top, a divider in
 * the middle, and a scrolling area with the guest's name and the labelled boxes. The record goes
 * through separate resolvers for code, labels and name, and the labels are then split into order
 * number and boxes. A season pass number decides what sits on the divider: with one it is the
 * photo, and the pill with the position in the stack moves above the name. `LabelBox` draws the
 * boxes and passes seats that can be parsed to `EntitlementCardSeatLabel`.
 */
import { useZuComponents } from '@core/brand/components'
import { type LookProps, useLook } from '@core/brand/useLook'
import type { CapturedPhoto } from '@core/camera/toUploadPhoto'
import { useAppSelector } from '@core/state/store/store'
import { textColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { selectVenueTimezone } from '@core/venues/venue'
import { ScrollView, View } from 'react-native'
import type { WalletRecord } from '../walletRecord'
import { type CardLabel, resolveCardLabels } from './cardLabels'
import { entitlementCardFrontColours, entitlementCardFrontVariants } from './cardLooks'
import { EntitlementCardSeatLabel } from './EntitlementCardSeatLabel'
import { EntitlementRedemptionCode } from './EntitlementRedemptionCode'
import { getEntitlementDisplayValue, resolveGuestName } from './entitlementValues'
import { parseSeatAssignment } from './parseSeatAssignment'
import { resolveRedemptionCode } from './resolveRedemptionCode'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    EntitlementCardFront: EntitlementCardFrontProps
  }
}

export type CardFrontProps = {
  entitlement: WalletRecord
  /** position in the stack of equal passes, from 1 */
  passIndex: number
  passTotal: number
}

/** For the `Mirv…` fronts, which show all records that are not tickets. They do not show the position in the stack. */
export type QueueCardFrontProps = Pick<CardFrontProps, 'entitlement'> & Partial<CardFrontProps>

type EntitlementCardFrontProps = LookProps<typeof entitlementCardFrontColours, typeof entitlementCardFrontVariants> &
  CardFrontProps & {
    /** called after every upload attempt, successful or not */
    onCapturePhoto?: (photo: CapturedPhoto) => void | Promise<void>
  }

/** More boxes with a label do not fit on the card. */
const maxBoxes = 4

/** The side of a ticket that the guest shows at the gate. */
export function EntitlementCardFront({ entitlement, passIndex, passTotal, onCapturePhoto, ...look }: EntitlementCardFrontProps) {
  const { colours, classes } = useLook(look, entitlementCardFrontColours, entitlementCardFrontVariants)
  const venueTimeZone = useAppSelector(selectVenueTimezone)
  const EntitlementCardPhoto = useZuComponents('EntitlementCardPhoto')
  // The defaults apply only if the look leaves a colour undefined. The code's two colours have no
  // default here and are passed on as they are.
  const { codeForeground, codeBackground, passPillBackground = '#FFFFFF', passPillText = '#000000' } = colours

  const code = resolveRedemptionCode(entitlement)
  const labels = resolveCardLabels(entitlement, { venueTimeZone })
  const orderId = labels.find(({ key }) => key === 'orderId')
  // The order number is taken out before the cut, because it has its own line under the code. Of
  // six labels including `orderId`, five remain and the first four get a box; cutting first could
  // leave only three.
  const boxes = labels.filter(({ key }) => key !== 'orderId').slice(0, maxBoxes)
  const name = resolveGuestName(entitlement)
  // season passes show a photo, or a button to add one
  const isSeasonPass = typeof entitlement.seasonPassNumber === 'string' && entitlement.seasonPassNumber !== ''
  // The pill appears from two passes on: the second of three reads "Pass 2 of 3", while a single
  // pass has no pill.
  const hasPill = passTotal > 1

  const text = (element: string) => ({ component: 'EntitlementCardFront', element })
  // Takes the class name because the pill has two possible places, centred on the divider or above
  // the name. The conditions on `isSeasonPass` exclude each other, so at most one is rendered.
  const pill = (className: string) => (
    <View className={className} style={{ backgroundColor: passPillBackground }}>
      <ZuText
        {...text('passPill')}
        text={`Pass ${passIndex} of ${passTotal}`}
        // the pill has the brand's secondary colour, which may be too dark for `passPillText`
        style={{ color: textColourOn(passPillBackground, passPillText) }}
      />
    </View>
  )
  // Only picks the style function; the JSX calls it. The photo is tested first, so a season pass
  // in a stack of three gets `dividerWithPhoto`, not `dividerWithPill`.
  const divider = isSeasonPass ? classes.dividerWithPhoto : hasPill ? classes.dividerWithPill : classes.divider
  return (
    <View className={classes.base()} style={{ backgroundColor: colours.cardBackground }}>
      <View className={classes.top()}>
        <ZuText accessibilityRole="header" {...text('title')} text={getEntitlementDisplayValue(entitlement, 'title')} numberOfLines={2} />
        {code && (
          <View className={classes.codeWrap()}>
            <EntitlementRedemptionCode
              code={code}
              qrSize={150}
              barcodeHeight={90}
              codeForeground={codeForeground}
              codeBackground={codeBackground}
            />
          </View>
        )}
        {orderId && (
          <View className={classes.orderId()}>
            <ZuText {...text('orderId')} textId={orderId.labelTextId} textAddOn={`: ${orderId.value}`} />
          </View>
        )}
      </View>
      <View className={divider()}>
        <View className={classes.dividerLine()} style={{ backgroundColor: colours.divider }} />
        {isSeasonPass
          ? EntitlementCardPhoto && <EntitlementCardPhoto entitlement={entitlement} onCapturePhoto={onCapturePhoto} />
          : hasPill && <View className="absolute inset-x-0 items-center">{pill(classes.passPill())}</View>}
      </View>
      <ScrollView
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        className={classes.bottom()}
        contentContainerClassName={isSeasonPass ? classes.bottomContentWithPhoto() : classes.bottomContent()}
      >
        {isSeasonPass && hasPill && pill(classes.passPillAboveName())}
        {name && <ZuText {...text('name')} text={name} />}
        {boxes.length > 0 && (
          <View className={classes.labelGrid()}>
            {boxes.map((label, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the same label may occur twice
              <View key={`${label.key} ${index}`} className={classes.labelBox()}>
                <LabelBox label={label} />
              </View>
            ))}
          </View>
        )}
      </ScrollView>
    </View>
  )
}

/**
 * Only values under these keys are tried as seats. Under another key, a value that happens to look
 * like a seat stays plain text.
 */
const seatKeys = ['seat', 'seatingText', 'extendedData.seatingText']

/**
 * Falls back to a plain label and value if the key is not for seats or the value cannot be parsed.
 * Without a text id the raw key becomes the caption; with one, `text` stays undefined so that the
 * caption has a single source.
 */
function LabelBox({ label: { key, value, labelTextId } }: { label: CardLabel }) {
  const parts = seatKeys.includes(key) ? parseSeatAssignment(value) : null
  if (parts) return <EntitlementCardSeatLabel labelTextId={labelTextId} labelText={key} parts={parts} />
  return (
    <>
      <ZuText component="EntitlementCardFront" element="boxLabel" textId={labelTextId} text={labelTextId ? undefined : key} />
      <ZuText component="EntitlementCardFront" element="boxValue" text={value} />
    </>
  )
}
