import { Glyph, type GlyphName } from '@core/ui/Glyph'
import { textColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { View } from 'react-native'
import { ClaimFrame, type ClaimStepProps } from './ClaimStep'

type SelectClaimTypeStepProps = ClaimStepProps & { onScanBarcode: () => void; onEnterTicketId: () => void; onAddOrder: () => void }

const button = 'min-h-[50px] flex-row items-center justify-center gap-2 rounded-xl'

/** The first step: add a single ticket or a whole order. */
export function SelectClaimTypeStep({ onScanBarcode, onEnterTicketId, onAddOrder, ...step }: SelectClaimTypeStepProps) {
  const { colours } = step
  const text = (element: string, textId: string, on?: string) => (
    <ZuText component="AddTicketsAndVouchersModal" element={element} textId={textId} on={on ?? colours.background} />
  )
  const section = (icon: GlyphName, titleId: string, textId: string) => (
    <View className="gap-1">
      <View className="flex-row items-center gap-2">
        <Glyph name={icon} size={22} color={colours.sectionIcon} />
        {text('sectionTitle', titleId)}
      </View>
      {text('sectionSubText', textId)}
    </View>
  )
  const mainButton = (textId: string, onPress: () => void, icon?: GlyphName) => (
    <PressableScale accessibilityRole="button" onPress={onPress} className={button} style={{ backgroundColor: colours.actionButton }}>
      {icon && <Glyph name={icon} size={20} color={textColourOn(colours.actionButton ?? '#000000', '#FFFFFF')} />}
      {text('primaryButtonText', textId, colours.actionButton)}
    </PressableScale>
  )
  const line = <View className="h-px flex-1" style={{ backgroundColor: colours.divider }} />

  const footer = (
    <PressableScale accessibilityRole="button" onPress={() => step.onClose()} className="min-h-[50px] items-center justify-center">
      {text('cancelLink', 'Cancel')}
    </PressableScale>
  )
  return (
    <ClaimFrame {...step} titleId="AddTickets" footer={footer}>
      {section('barcode-outline', 'BarcodeTicketId', 'ScanOrEnterBarcode')}
      {mainButton('ScanBarcode', onScanBarcode, 'camera-outline')}
      <PressableScale
        accessibilityRole="button"
        onPress={onEnterTicketId}
        className={`${button} border`}
        style={{ borderColor: colours.actionButtonBorder }}
      >
        {text('outlinedButtonText', 'EnterTicketId')}
      </PressableScale>
      <View className="my-2 flex-row items-center gap-4">
        {line}
        {text('orText', 'Or')}
        {line}
      </View>
      {section('receipt-outline', 'OrderDetails', 'AddAllTicketsInOrder')}
      {mainButton('AddOrder', onAddOrder)}
    </ClaimFrame>
  )
}
