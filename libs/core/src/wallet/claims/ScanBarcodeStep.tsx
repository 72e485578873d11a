import { CameraGate } from '@core/camera/CameraGate'
import { ZuText } from '@core/ui/ZuText'
import { Camera, type CodeKind } from '@device/camera'
import { useRef } from 'react'
import { View } from 'react-native'
import { ClaimFrame, type ClaimStepProps } from './ClaimStep'

const codes: CodeKind[] = ['qr', 'pdf417', 'aztec', 'ean13', 'code128', 'code39', 'codabar', 'datamatrix']

function noticesOn(surface?: string) {
  const textProps = (element: string, textId: string) => ({
    component: 'AddTicketsAndVouchersModal',
    element,
    textId,
    on: surface,
    style: { textAlign: 'center' } as const,
  })
  return {
    askable: { message: textProps('descriptionText', 'CameraAccessNeeded'), button: textProps('primaryButtonText', 'AllowCamera') },
    refused: { message: textProps('descriptionText', 'CameraAccessBlocked'), button: textProps('primaryButtonText', 'OpenSettings') },
    unavailable: [textProps('sectionTitle', 'CameraUnavailable'), textProps('descriptionText', 'CameraUnavailableMessage')],
  }
}

/** Scans one code and passes on its text. */
export function ScanBarcodeStep({ onDetected, ...step }: ClaimStepProps & { onDetected: (text: string) => void }) {
  const { background, actionButton } = step.colours
  return (
    <ClaimFrame {...step} titleId="AddTickets" fillsHeight>
      <CameraGate
        {...noticesOn(background)}
        waitingClassName="flex-1"
        noticeClassName="flex-1 items-center justify-center px-6"
        buttonClassName="mt-5 min-h-[50px] items-center justify-center rounded-xl px-6"
        buttonColour={actionButton}
        circleColour={actionButton}
      >
        {(fail) => <Scanner onDetected={onDetected} onFail={fail} />}
      </CameraGate>
    </ClaimFrame>
  )
}

function Scanner({ onDetected, onFail }: { onDetected: (text: string) => void; onFail: () => void }) {
  // the camera keeps reporting codes until the next render
  const hasDetected = useRef(false)

  function handleCode(text: string) {
    if (hasDetected.current || !text) return
    hasDetected.current = true
    onDetected(text)
  }

  return (
    <View className="flex-1 bg-black">
      <Camera facing="back" codes={codes} onCode={handleCode} onFail={onFail} />
      <View className="absolute inset-0 items-center justify-center gap-6" style={{ pointerEvents: 'none' }}>
        <View className="h-40 w-60 rounded-2xl border-2 border-white" />
        <View className="rounded-full bg-black/60 px-4 py-2">
          <ZuText component="AddTicketsAndVouchersModal" element="subText" textId="PointCameraAtBarcode" style={{ color: '#FFFFFF' }} />
        </View>
      </View>
    </View>
  )
}
