/*
 * Draws a caption and below it the parts of a seat, each as a small label with its value. The
 * caption uses the text id if there is one, otherwise `labelText`.
 */
import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'
import { entitlementCardSeatLabelVariants } from './cardLooks'
import type { SeatPart } from './parseSeatAssignment'

type EntitlementCardSeatLabelProps = {
  labelTextId?: string
  /** shown if there is no text id */
  labelText?: string
  /**
   * Labels must differ within the list, because they serve as React keys.
   */
  parts: SeatPart[]
  /**
   * Replaces the style function as a whole, while `classNames` is the argument it is called with.
   */
  zuStyle?: typeof entitlementCardSeatLabelVariants
  classNames?: Parameters<typeof entitlementCardSeatLabelVariants>[0]
  className?: string
}

export function EntitlementCardSeatLabel({
  labelTextId,
  labelText,
  parts,
  zuStyle = entitlementCardSeatLabelVariants,
  classNames,
  className,
}: EntitlementCardSeatLabelProps) {
  const classes = zuStyle(classNames)
  // Limited to one line, so a long part is cut off and does not wrap.
  const text = (element: string, value: string) => (
    <ZuText component="EntitlementCardSeatLabel" element={element} text={value} numberOfLines={1} />
  )
  return (
    <View className={classes.base(className)}>
      <ZuText component="EntitlementCardSeatLabel" element="caption" textId={labelTextId} text={labelTextId ? undefined : labelText} />
      <View className={classes.parts()}>
        {parts.map(({ label, value }) => (
          <View key={label} className={classes.part()}>
            {text('partLabel', label)}
            {text('partValue', value)}
          </View>
        ))}
      </View>
    </View>
  )
}
