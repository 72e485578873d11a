import { ModalLayer } from '@widgets/ModalLayer'
import { Pressable } from '@widgets/Pressable'
import { StyleSheet, View } from 'react-native'
import { DEFAULT_EVENT_COLOURS } from '../look/eventColours'
import { DEFAULT_EVENT_TEXT_STYLES } from '../look/eventTextStyles'
import type { EventDetailModalProps } from './EventDetailModalProps'
import { ModalContent } from './ModalContent'

/** An event in a dialog over the host's page. */
export function EventDetailModal({
  event,
  colours = DEFAULT_EVENT_COLOURS,
  textStyles = DEFAULT_EVENT_TEXT_STYLES,
  ...content
}: EventDetailModalProps) {
  if (!event) return null
  return (
    <ModalLayer fadesIn label={event.title} onClose={content.onClose}>
      <View style={styles.layer}>
        {/* hidden from keyboards and screen readers, which use the close button on the card */}
        <Pressable tabIndex={-1} aria-hidden onPress={content.onClose} style={[StyleSheet.absoluteFill, styles.backdrop]} />
        <View style={[styles.card, { backgroundColor: colours.canvas }]}>
          <ModalContent {...content} event={event} palette={colours} textStyles={textStyles} />
        </View>
      </View>
    </ModalLayer>
  )
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.45)', cursor: 'auto' },
  card: {
    width: '100%',
    maxWidth: 560,
    maxHeight: '88%',
    overflow: 'hidden',
    borderRadius: 16,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.08), 0 12px 32px rgba(0, 0, 0, 0.16)',
  },
})
