import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { ScreenLayer } from '@widgets/ScreenLayer'
import { SheetPanel } from '@widgets/SheetPanel'
import { useSheetAnimation } from '@widgets/useSheetAnimation'
import { StyleSheet, View } from 'react-native'
import { Glyph } from '../look/Glyph'
import type { PoiColours } from '../look/PoiColours'
import type { PoiTextStyles } from '../look/PoiTextStyles'
import type { ModuleMenuEntry } from './menuEntries'
import { openLink } from './openLink'

type ModuleMenuProps = {
  entries: ModuleMenuEntry[]
  colours: PoiColours
  text: PoiTextStyles
  /** height of what the host shows over the bottom edge */
  bottomInset: number
  visible: boolean
  onClose: () => void
}

/** The menu with links to other parts of the venue. It covers the list, but not the host's own overlays. */
export function ModuleMenu({ entries, colours, text, bottomInset, visible, onClose }: ModuleMenuProps) {
  const { mounted, ...motion } = useSheetAnimation(visible)
  if (!mounted) return null
  const { canvas, scrim, divider, primary, primaryText, secondaryText } = colours

  function open({ onPress, url }: ModuleMenuEntry) {
    onClose()
    if (onPress) onPress()
    else if (url) openLink(url, '[ModuleMenu] Failed to open URL:')
  }

  return (
    <ScreenLayer label="More" isLeaving={!visible} onClose={onClose}>
      <SheetPanel
        {...motion}
        visible={visible}
        onClose={onClose}
        closeLabel="Tap outside to dismiss"
        backdropLabel="Close menu"
        backdropColour={scrim}
        colour={canvas}
        handleStyle={{ backgroundColor: divider }}
        style={{ paddingBottom: bottomInset + 8, borderTopWidth: 1, borderColor: divider }}
      >
        <ScalableText accessibilityRole="header" style={[text.bodyBold, styles.title, { color: primaryText }]}>
          More
        </ScalableText>
        {entries.map((entry) => (
          <PressableScale
            key={entry.key}
            accessibilityRole="button"
            accessibilityLabel={entry.label}
            pressedOpacity={0.9}
            onPress={() => open(entry)}
            style={styles.row}
          >
            <View style={[styles.badge, { backgroundColor: primary }]}>
              <Glyph name={entry.icon} size={18} color={canvas} />
            </View>
            <ScalableText style={[text.bodyMedium, styles.label, { color: primaryText }]}>{entry.label}</ScalableText>
            <Glyph name="chevron" size={14} color={secondaryText} strokeWidth={1.8} />
          </PressableScale>
        ))}
      </SheetPanel>
    </ScreenLayer>
  )
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 16, paddingVertical: 8 },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  badge: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
  label: { flex: 1 },
})
