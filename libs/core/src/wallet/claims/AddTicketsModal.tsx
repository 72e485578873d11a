import { useResolveText } from '@core/brand/texts'
import { useZuActiveComponentColours } from '@core/brand/venueBrand'
import { selectSystemOfRecord } from '@core/state/store/app'
import { useAppSelector } from '@core/state/store/store'
import { TicketingSystem } from '@core/state/store/ticketingSystem'
import { Sheet } from '@widgets/Sheet'
import { useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ClaimFormStep } from './ClaimFormStep'
import type { ClaimStepProps } from './ClaimStep'
import { claimForms } from './claimForms'
import { addTicketsAndVouchersModalColours } from './claimLooks'
import { ScanBarcodeStep } from './ScanBarcodeStep'
import { SelectClaimTypeStep } from './SelectClaimTypeStep'

const formBySystem = {
  [TicketingSystem.Kelvora]: claimForms.orderAndEmail,
  [TicketingSystem.Dunmere]: claimForms.order,
  [TicketingSystem.Tolva]: claimForms.orderAndEmailOnly,
}

type AddTicketsModalProps = {
  isVisible: boolean
  /** called with the order number or barcode if its tickets were claimed */
  onClose: (claimed?: string) => void
}

/** Adds tickets that were bought elsewhere. The form depends on the ticketing system. */
export function AddTicketsModal({ isVisible, onClose }: AddTicketsModalProps) {
  const system = useAppSelector(selectSystemOfRecord) ?? TicketingSystem.Kelvora
  const colours = useZuActiveComponentColours(addTicketsAndVouchersModalColours)
  const title = useResolveText()('AddTicketOrVoucher')
  const { top } = useSafeAreaInsets()
  const { height } = useWindowDimensions()
  const step = { colours, onClose }
  return (
    <Sheet
      visible={isVisible}
      onClose={() => onClose()}
      label={title}
      closeLabel="Close"
      colour={colours.background ?? '#FFFFFF'}
      headerColour={colours.headerBackground}
      backdropColour="transparent"
      cornerRadius={20}
      style={{ height: height - top, maxHeight: '100%' }}
    >
      {system === TicketingSystem.Brevant ? <BrevantSteps {...step} /> : <ClaimFormStep {...step} form={formBySystem[system]} />}
    </Sheet>
  )
}

type Step = 'select' | 'scan' | 'ticket' | 'order'

function BrevantSteps(props: ClaimStepProps) {
  const [{ step, scanned }, go] = useState<{ step: Step; scanned?: string }>({ step: 'select' })
  const stepProps = { ...props, onBack: () => go({ step: 'select' }) }
  if (step === 'scan') return <ScanBarcodeStep {...stepProps} onDetected={(text) => go({ step: 'ticket', scanned: text })} />
  if (step === 'ticket') return <ClaimFormStep key={step} {...stepProps} form={claimForms.barcode} initialValue={scanned} />
  if (step === 'order') return <ClaimFormStep key={step} {...stepProps} form={claimForms.orderWithNote} />
  return (
    <SelectClaimTypeStep
      {...props}
      onScanBarcode={() => go({ step: 'scan' })}
      onEnterTicketId={() => go({ step: 'ticket' })}
      onAddOrder={() => go({ step: 'order' })}
    />
  )
}
