import { type LookProps, useLook } from '@core/brand/useLook'
import { ZuVenueBrandText } from '@core/ui/ZuVenueBrandText'
import { View } from 'react-native'
import { labelTagColours, labelTagVariants } from './labelTagLook'

type LabelTagProps = LookProps<typeof labelTagColours, typeof labelTagVariants> & { text?: string; venueId: string }

/** Small label on a venue, such as "EVENT". */
export function LabelTag({ text, venueId, ...look }: LabelTagProps) {
  const { colours, classes } = useLook(look, labelTagColours, labelTagVariants, { venue: venueId })
  if (!text) return null
  return (
    <View className={classes.container()} style={{ borderColor: colours.border }}>
      <ZuVenueBrandText component="VenueSwitcher" element="itemTag" text={text} venueId={venueId} style={{ color: colours.text }} />
    </View>
  )
}
