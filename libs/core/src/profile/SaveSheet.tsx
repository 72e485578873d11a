import { ZuGreyScalePalette } from '@core/brand/colours'
import type { IconComponent } from '@core/brand/Icons'
import { useZuActivePalette } from '@core/brand/palettes'
import { useResolveText } from '@core/brand/texts'
import { iconColourOn, isDarkSurface } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { Loader } from '@widgets/Loader'
import { PressableScale } from '@widgets/PressableScale'
import { Sheet } from '@widgets/Sheet'
import type { PropsWithChildren } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

type SaveSheetProps = PropsWithChildren<{
  visible: boolean
  onClose: () => void
  titleId: string
  Icon?: IconComponent
  colours: { sheet: string; head: string; line: string; save: string }
  /** undefined while there is nothing to save */
  onSave?: () => void
  isBusy?: boolean
  testID?: string
  saveTestID?: string
}>

/** A full-height sheet with a coloured header, and Cancel and Save at the bottom. */
export function SaveSheet({ visible, onClose, titleId, Icon, colours, onSave, isBusy, testID, saveTestID, children }: SaveSheetProps) {
  const { canvas } = useZuActivePalette()
  const resolveText = useResolveText()
  const { height } = useWindowDimensions()
  const { top } = useSafeAreaInsets()
  // on a dark background a light grey button would look enabled
  const disabledColour = isDarkSurface(canvas) ? ZuGreyScalePalette.G1 : '#E5E7EB'
  const saveColour = onSave ? colours.save : disabledColour
  const button = 'h-[50px] flex-1 items-center justify-center rounded-xl'
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      label={resolveText(titleId)}
      closeLabel={resolveText('Close')}
      colour={colours.sheet}
      headerColour={colours.head}
      backdropColour="transparent"
      handleStyle={{ backgroundColor: 'rgba(255, 255, 255, 0.5)' }}
      header={
        <View testID={testID} className="min-h-12 flex-row items-center gap-3 px-4 pb-3">
          {Icon && <Icon width={24} height={24} color={canvas} />}
          <ZuText component="PreferencesModal" element="topTitleText" textId={titleId} on={colours.head} />
        </View>
      }
      style={{ height: height - top, maxHeight: '100%' }}
    >
      <View className="flex-1">{children}</View>
      <View className="flex-row gap-3 border-t p-4" style={{ backgroundColor: canvas, borderColor: colours.line }}>
        <PressableScale
          accessibilityRole="button"
          onPress={onClose}
          className={`${button} border`}
          style={{ backgroundColor: colours.sheet, borderColor: colours.line }}
        >
          <ZuText component="PreferencesModal" element="cancelButton" textId="Cancel" on={colours.sheet} />
        </PressableScale>
        <PressableScale
          testID={saveTestID}
          accessibilityRole="button"
          aria-busy={isBusy}
          disabled={!onSave || isBusy}
          onPress={onSave}
          className={button}
          style={{ backgroundColor: saveColour }}
        >
          {isBusy ? (
            <Loader size={20} colour={iconColourOn(saveColour, canvas)} />
          ) : (
            <ZuText component="PreferencesModal" element="saveButton" textId="Save" on={saveColour} />
          )}
        </PressableScale>
      </View>
    </Sheet>
  )
}
