import type { TicketRegistration } from '../entitlement'
import { buildClaim } from './claimTickets'

type Field = {
  /** the placeholder, which moves above the text once the guest types */
  textId: string
  /** disables autocorrection and capitalisation */
  isCode?: boolean
}

/** A form for claiming tickets. */
export type ClaimForm = {
  titleId: string
  /** `element` is the name of the text style */
  heading: { element: string; textId: string }
  text: { element: string; textId: string }
  fields: Field[]
  noteId?: string
  /** builds the request from the typed values, which are in the order of `fields` */
  claim: (values: string[], appUserId?: string) => TicketRegistration
}

const order: Field = { textId: 'OrderConfirmationNumber' }
const email: Field = { textId: 'Email' }

const byOrder = {
  titleId: 'AddTicketOrVoucher',
  heading: { element: 'descriptionText', textId: 'EnterOrderNumberAndEmail' },
  text: { element: 'subText', textId: 'AllTicketsWillBeAdded' },
  fields: [order, email],
  claim: ([orderId = '', orderEmail = ''], appUserId) => buildClaim.orderAndEmail(orderId, orderEmail, appUserId),
} satisfies ClaimForm

export const claimForms = {
  orderAndEmail: byOrder,
  /** does not tie the tickets to this installation: they belong to the account alone */
  orderAndEmailOnly: { ...byOrder, claim: ([orderId = '', orderEmail = '']) => buildClaim.orderAndEmail(orderId, orderEmail) },
  orderWithNote: { ...byOrder, noteId: 'OrderLinkedToAnotherAccountNote' },
  order: {
    ...byOrder,
    heading: { element: 'descriptionText', textId: 'EnterOrderNumber' },
    fields: [order],
    claim: ([orderId = ''], appUserId) => buildClaim.order(orderId, appUserId),
  },
  barcode: {
    titleId: 'AddTickets',
    heading: { element: 'sectionTitle', textId: 'EnterTicketId' },
    text: { element: 'sectionSubText', textId: 'EnterOneTicketId' },
    fields: [{ textId: 'TicketIdPlaceholder', isCode: true }],
    claim: ([barcode = '']) => buildClaim.barcode(barcode),
  },
} satisfies Record<string, ClaimForm>
