import { PelvaneBarcode } from '@core/ui/codes/PelvaneBarcode'
import { PelvaneQRCode } from '@core/ui/codes/PelvaneQRCode'
import { ZuText } from '@core/ui/ZuText'
import { animateTo } from '@widgets/animateTo'
import { FlipView } from '@widgets/FlipView'
import { Pressable } from '@widgets/Pressable'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { useState } from 'react'
import { Animated, View } from 'react-native'
import type { RedemptionCode } from './resolveRedemptionCode'

type EntitlementRedemptionCodeProps = {
  code: RedemptionCode
  qrSize: number
  barcodeHeight: number
  codeForeground?: string
  codeBackground?: string
}

/** The QR code or barcode for the gate. A press flips it and shows its number, in case the gate cannot scan it. */
export function EntitlementRedemptionCode({ code, qrSize, barcodeHeight, codeForeground, codeBackground }: EntitlementRedemptionCodeProps) {
  const isReduced = useReducedMotion()
  const [isNumberShown, setNumberShown] = useState(false)
  const [flipProgress] = useState(() => new Animated.Value(0))

  function flip() {
    setNumberShown(!isNumberShown)
    animateTo(flipProgress, isNumberShown ? 0 : 1, isReduced ? 0 : 300).start()
  }

  const image =
    code.format === 'qr' ? (
      <PelvaneQRCode value={code.value} size={qrSize} color={codeForeground} backgroundColor={codeBackground} />
    ) : (
      <PelvaneBarcode value={code.value} format="CODE128" height={barcodeHeight} />
    )
  const text = (
    <View className="flex-1 items-center justify-center">
      <ZuText
        component="EntitlementCardFront"
        element="codeNumber"
        text={code.value}
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.5}
      />
    </View>
  )
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={isNumberShown ? 'Show barcode' : 'Show barcode number'} onPress={flip}>
      <FlipView
        progress={flipProgress}
        isFlipped={isNumberShown}
        perspective={1000}
        front={<View className="items-center">{image}</View>}
        back={text}
      />
    </Pressable>
  )
}
