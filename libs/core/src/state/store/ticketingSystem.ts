/** The ticketing systems that claims and the wallet understand, as the platform spells them. */
export const TicketingSystem = { Brevant: 'BREVANT', Kelvora: 'Kelvora', Dunmere: 'Dunmere', Tolva: 'Tolva' } as const

export type TicketingSystem = (typeof TicketingSystem)[keyof typeof TicketingSystem]
