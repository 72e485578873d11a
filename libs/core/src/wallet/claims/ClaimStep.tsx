import type { ResolvedColours } from '@core/brand/colours'
import { Glyph } from '@core/ui/Glyph'
import { iconColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import type { PropsWithChildren, ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import type { addTicketsAndVouchersModalColours } from './claimLooks'

export type ClaimColours = ResolvedColours<keyof typeof addTicketsAndVouchersModalColours.default>

export type ClaimStepProps = {
  colours: ClaimColours
  /** called with the order number or barcode if its tickets were claimed */
  onClose: (claimed?: string) => void
  /** undefined for the first step */
  onBack?: () => void
}

type ClaimFrameProps = PropsWithChildren<ClaimStepProps & { titleId: string; footer?: ReactNode; fillsHeight?: boolean }>

/** The layout of a step: header, content and footer with buttons. */
export function ClaimFrame({ titleId, colours, onClose, onBack, footer, fillsHeight = false, children }: ClaimFrameProps) {
  const { headerBackground = '#000000', closeIcon = '#FFFFFF' } = colours
  return (
    <View className="flex-1" style={{ backgroundColor: colours.background }}>
      <View className="flex-row items-center gap-2 px-1.5 pb-1.5" style={{ backgroundColor: headerBackground }}>
        <PressableScale
          accessibilityRole="button"
          accessibilityLabel={onBack ? 'Back' : 'Close'}
          onPress={onBack ?? (() => onClose())}
          className="h-11 w-11 items-center justify-center"
        >
          <Glyph name={onBack ? 'chevron-back' : 'close'} size={22} color={iconColourOn(headerBackground, closeIcon)} />
        </PressableScale>
        <View className="flex-1">
          <ZuText
            accessibilityRole="header"
            component="AddTicketsAndVouchersModal"
            element="headerTitle"
            textId={titleId}
            on={headerBackground}
          />
        </View>
      </View>
      {fillsHeight ? (
        <View className="flex-1">{children}</View>
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerClassName="gap-4 px-6 py-6">
          {children}
        </ScrollView>
      )}
      {footer && (
        <View className="border-t" style={{ borderColor: colours.footerBorder }}>
          {footer}
        </View>
      )}
    </View>
  )
}
