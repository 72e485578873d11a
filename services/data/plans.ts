import { accounts } from './accounts'

const mara = accounts[0]!.id

/** An existing visit plan with an event and two places. */
export const preparedPlans = () => [
  {
    entityId: `${mara}-ZANO_CR-visit-plan`,
    payload: {
      version: 1,
      updatedAt: Date.now() - 86_400_000,
      items: [
        { type: 'poi', itemId: 'cr-kitchen' },
        { type: 'event', itemId: 'cr-parade' },
        { type: 'poi', itemId: 'cr-wheel' },
      ].map((item, order) => ({ id: `plan-${order}`, ...item, order, completed: false, addedAt: Date.now() - 86_400_000 })),
    },
  },
]
