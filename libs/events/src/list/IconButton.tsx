import { PressableScale } from '@widgets/PressableScale'
import type { IconProps } from 'phosphor-react-native'
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import type { EventColours } from '../look/eventColours'

type IconButtonProps = { label: string; Icon: ComponentType<IconProps>; colours: EventColours; hasBadge?: boolean; onPress: () => void }

/** A button that opens one of the list's sheets. */
export const IconButton = ({ label, Icon, colours, hasBadge, onPress }: IconButtonProps) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel={label}
    aria-selected={hasBadge}
    pressedOpacity={0.6}
    hitSlop={8}
    onPress={onPress}
    style={styles.button}
  >
    <Icon size={20} color={colours.link} />
    {hasBadge && <View style={[styles.badge, { backgroundColor: colours.primary, borderColor: colours.canvas }]} />}
  </PressableScale>
)

const styles = StyleSheet.create({
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  badge: { position: 'absolute', top: 7, right: 7, width: 10, height: 10, borderWidth: 1, borderRadius: 5 },
})
