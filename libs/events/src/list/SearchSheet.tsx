import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { TextInput } from '@widgets/TextInput'
import { MagnifyingGlassIcon } from 'phosphor-react-native/src/icons/MagnifyingGlass'
import { XIcon } from 'phosphor-react-native/src/icons/X'
import { useRef } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { fontOf } from '../look/fontOf'
import { SheetShell } from '../ui/SheetShell'
import { sheetCommonStyles } from '../ui/sheetStyles'
import type { SheetProps } from './SheetProps'

type SearchSheetProps = Omit<SheetProps, 'labels'> & { query: string; onChangeQuery: (query: string) => void }

/** Searches the list while the guest types. */
export function SearchSheet({ visible, colours, textStyles, onClose, query, onChangeQuery }: SearchSheetProps) {
  const field = useRef<TextInput>(null)
  return (
    <SheetShell visible={visible} onClose={onClose} colours={colours} label="Search" onShown={() => field.current?.focus()}>
      <View style={sheetCommonStyles.sheetContent}>
        <ScalableText
          accessibilityRole="header"
          style={[sheetCommonStyles.sheetTitle, fontOf(textStyles.headline), { color: colours.primaryText }]}
        >
          Search
        </ScalableText>
        <View style={[styles.box, { borderColor: colours.primary }]}>
          <MagnifyingGlassIcon size={20} color={colours.secondaryText} />
          <TextInput
            ref={field}
            // phones focus the field in `onShown`
            autoFocus={Platform.OS === 'web'}
            accessibilityLabel="Search events"
            placeholder="Search events"
            placeholderTextColor={colours.secondaryText}
            value={query}
            onChangeText={onChangeQuery}
            returnKeyType="search"
            onSubmitEditing={onClose}
            maxFontSizeMultiplier={2}
            style={[textStyles.body, styles.field, { color: colours.primaryText }]}
          />
          {query !== '' && (
            <PressableScale
              accessibilityRole="button"
              accessibilityLabel="Clear search"
              hitSlop={8}
              onPress={() => {
                onChangeQuery('')
                // browsers focus the pressed button, which now disappears
                field.current?.focus()
              }}
              style={styles.clear}
            >
              <XIcon size={16} weight="bold" color={colours.secondaryText} />
            </PressableScale>
          )}
        </View>
      </View>
    </SheetShell>
  )
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12, borderWidth: 2, borderRadius: 12 },
  // Safari zooms into fields with a smaller font size
  field: { flex: 1, minWidth: 0, minHeight: 48, fontSize: 16, lineHeight: undefined, outlineStyle: 'solid', outlineWidth: 0 },
  clear: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
})
