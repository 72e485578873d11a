/*
 * Lists the attributes of a place under a header, two to a row. Each cell works out its own icon
 * URL and value text, and replaces a missing icon with a muted shape of the same size. The caller
 * checks that the list is not empty, since the header is rendered in any case.
 */
import { attributeValueLabel } from '@events/attributeValueLabel'
import { ScalableText } from '@widgets/ScalableText'
import { StyleSheet, View } from 'react-native'
import { CachedImage } from '../images/CachedImage'
import { iconUrl } from '../images/getImageUrl'
import { fontOf } from '../look/fontOf'
import type { PoiColours } from '../look/PoiColours'
import type { PoiTextStyles } from '../look/PoiTextStyles'
import { Tooltip } from '../look/Tooltip'
import { useResponsiveLayout } from '../look/useResponsiveLayout'
import type { TipboardAttribute } from '../records/TipboardPoi'

type FeatureProps = { attribute: TipboardAttribute; colours: PoiColours; text: PoiTextStyles }
type FeaturesProps = Omit<FeatureProps, 'attribute'> & { attributes: TipboardAttribute[] }

/**
 * The key joins label and value, so two attributes with the same label but different values stay
 * apart.
 */
export const PopupFeatures = ({ attributes, colours, text }: FeaturesProps) => (
  <View style={styles.block}>
    <ScalableText accessibilityRole="header" style={[text.eyebrow, { color: colours.primaryText }]}>
      Features
    </ScalableText>
    <View style={styles.features}>
      {attributes.map((attribute) => (
        <Feature key={`${attribute.label}-${attributeValueLabel(attribute)}`} attribute={attribute} colours={colours} text={text} />
      ))}
    </View>
  </View>
)

function Feature({ attribute, colours, text }: FeatureProps) {
  const { isWide } = useResponsiveLayout()
  // The icon and its substitute share this size, so the words line up in both cases. The
  // substitute's fixed radius of 11 makes a circle at size 22 and a rounded square at size 32.
  const size = isWide ? 32 : 22
  const icon = iconUrl(attribute.images, { cropOverride: 'fit-in/64x64/' })
  // An attribute may have no value text. The cell then shows the label alone, without an empty
  // second line.
  const value = attributeValueLabel(attribute)
  return (
    <View style={styles.feature}>
      {icon ? (
        <Tooltip label={attribute.label}>
          <CachedImage uri={icon} fit="contain" tintColor={colours.primaryText} style={{ width: size, height: size }} />
        </Tooltip>
      ) : (
        <View style={{ width: size, height: size, borderRadius: 11, backgroundColor: colours.surfaceMuted }} />
      )}
      <View style={styles.words}>
        <ScalableText style={[fontOf(text.body), { color: colours.secondaryText, fontSize: isWide ? 12 : 10 }]}>
          {attribute.label}
        </ScalableText>
        {value !== '' && (
          <ScalableText style={[fontOf(text.bodyMedium), { color: colours.primaryText, fontSize: isWide ? 13 : 11 }]}>{value}</ScalableText>
        )}
      </View>
    </View>
  )
}

/**
 * Two cells of 50% fill a row exactly, so five attributes take three rows. A column gap would push
 * the second cell onto the next row, which is why the space between the columns is padding inside
 * the cell.
 */
const styles = StyleSheet.create({
  block: { gap: 12, paddingHorizontal: 16 },
  features: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  feature: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: 10, paddingRight: 8 },
  words: { flex: 1, gap: 2 },
})
