import { StyleSheet } from 'react-native'

export const sheetCommonStyles = StyleSheet.create({
  sheetContent: { paddingHorizontal: 16, paddingBottom: 16, gap: 12 },
  sheetTitle: { fontSize: 20, lineHeight: 28 },
  sheetEyebrow: { fontSize: 11, letterSpacing: 0.6, textTransform: 'uppercase' },
  sheetSection: { gap: 4 },
  sheetEmpty: { paddingVertical: 12, textAlign: 'center' },
})
