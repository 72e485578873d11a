import { zuAlert } from '@core/ui/zuAlert'

export type TicketClaim = { id: string; email?: string }

/** Stands in until the wallet comes: no ticket can be claimed yet, and the guest is told that it failed. */
export async function claimTickets(_claim: TicketClaim, _onAccepted: () => void): Promise<void> {
  zuAlert('AddingFailed', 'UnexpectedErrorMessage')
}
