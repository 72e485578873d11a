import type { TicketRegistration } from '../entitlement'
import { claimOf } from './claimTickets'

type Field = {
  /** stands in the empty field, and above what is typed */
  textId: string
  /** a code: nothing corrects or capitalises it */
  isCode?: boolean
}

/** What a guest types in to claim tickets. */
export type ClaimForm = {
  titleId: string
  /** `element` names its text style */
  heading: { element: string; textId: string }
  text: { element: string; textId: string }
  fields: Field[]
  noteId?: string
  claim: (values: string[], appUserId?: string) => TicketRegistration
}

const order: Field = { textId: 'OrderConfirmationNumber' }
const email: Field = { textId: 'Email' }

const byOrder = {
  titleId: 'AddTicketOrVoucher',
  heading: { element: 'descriptionText', textId: 'EnterOrderNumberAndEmail' },
  text: { element: 'subText', textId: 'AllTicketsWillBeAdded' },
  fields: [order, email],
  claim: ([orderId = '', address = ''], appUserId) => claimOf.orderAndEmail(orderId, address, appUserId),
} satisfies ClaimForm

export const claimForms = {
  orderAndEmail: byOrder,
  /** claimed for the account alone */
  orderAndEmailOnly: { ...byOrder, claim: ([orderId = '', address = '']) => claimOf.orderAndEmail(orderId, address) },
  orderWithNote: { ...byOrder, noteId: 'OrderLinkedToAnotherAccountNote' },
  order: {
    ...byOrder,
    heading: { element: 'descriptionText', textId: 'EnterOrderNumber' },
    fields: [order],
    claim: ([orderId = ''], appUserId) => claimOf.order(orderId, appUserId),
  },
  barcode: {
    titleId: 'AddTickets',
    heading: { element: 'sectionTitle', textId: 'EnterTicketId' },
    text: { element: 'sectionSubText', textId: 'EnterOneTicketId' },
    fields: [{ textId: 'TicketIdPlaceholder', isCode: true }],
    claim: ([barcode = '']) => claimOf.barcode(barcode),
  },
} satisfies Record<string, ClaimForm>
