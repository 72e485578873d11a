import type { EventWithSchedules } from '@events/EventWithSchedules'

const day = new Date().toISOString().slice(0, 10)

export const parade: EventWithSchedules = {
  id: 'parade',
  title: 'Evening Parade',
  description: 'Two hundred lights and a brass band, from the gate to the lake.',
  images: [{ type: 'MAIN', src: '/parade.svg' }],
  displayCategories: [{ id: 'parades', label: 'Parades' }],
  suggestedArrival: 'EARLY',
  schedules: [{ start: `${day}T20:30:00Z`, end: `${day}T22:00:00Z` }],
  attributes: [{ label: 'Good for', value: [{ label: 'All ages' }] }],
  callToAction: { label: 'Book a seat', link: 'https://example.com/seats' },
}
