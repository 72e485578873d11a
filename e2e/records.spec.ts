import type { Page } from '@playwright/test'
import { enterPark, expect, setGuestLocation, setPlatformResponse, signInAsMara, test } from './fixtures'

/** Whatever JSON may hold. */
type Json = Json[] & { [name: string]: Json }
const json = (value: unknown) => value as Json

type Kind = {
  entry: string
  /** puts a record into what was stored that is none, or not whole */
  spoil: (stored: Json) => void
  /** to where its neighbours are, from those of the kind before; the first are at home */
  presses?: (string | RegExp)[]
  /** the last step on that way, if it is one of the plus menu */
  inMenu?: string
  neighbour: string
  /** what the entry holds once the neighbour lies there, if not its name */
  known?: string
}

const park = 'ZANO_CR'

/** Of a table of records with their ids. */
function addTo({ ids, entities }: Json, record: unknown) {
  const id = `broken-${ids?.length}`
  ids?.unshift(json(id))
  entities![id] = json(record && { ...record, id })
}

const kinds: Record<string, Kind> = {
  hours: {
    entry: 'persist:venueHours',
    spoil: ({ venueDataMap }) => venueDataMap![park]!.venueHours!.days![0]!.hours!.unshift(json(null)),
    neighbour: 'Closed for repairs',
  },
  queue: {
    entry: 'persist:tandri',
    spoil({ venueDataMap }) {
      const waiting = { id: 'waiting', state: 'waiting', attraction: 'Ember Run' }
      venueDataMap![park] = json({
        ...{ isAnonymous: false, reservation: {}, attraction: {}, barcodes: {}, rides: [] },
        root: { data: { active: true, available: true } },
        reservations: { items: [{ data: null }, { data: waiting }] },
      })
    },
    neighbour: 'Ember Run',
    known: 'venueDataMap',
  },
  events: {
    entry: `persist:event:${park}`,
    spoil(stored) {
      addTo(stored, null)
      stored.schedules!.unshift(json(null))
      // an earlier version may have left none
      delete stored.ids
    },
    neighbour: 'Tales of Tin',
  },
  messages: {
    entry: 'persist:experience',
    spoil(stored) {
      addTo(stored, null)
      addTo(stored, { venueId: park, subject: {}, links: 'none' })
    },
    presses: [/^Messages/],
    neighbour: 'A free refill for you',
  },
  points: {
    entry: `persist:poi:${park}`,
    spoil({ data }) {
      delete data![0]!.extensions
      data!.unshift(json(null))
    },
    presses: ['Back', 'Floating menu'],
    inMenu: 'Park Guide',
    neighbour: 'Cloud Swing',
  },
  plan: {
    entry: 'persist:plan',
    spoil: ({ byScope }) => {
      for (const { items } of Object.values(byScope!)) items!.unshift(json(null))
    },
    presses: ['Floating menu'],
    inMenu: 'My Plan',
    neighbour: 'Hill Kitchen',
    known: 'cr-kitchen',
  },
  wallet: {
    entry: 'persist:entitlement',
    spoil(stored) {
      const ticket = stored.entities![String(stored.ids![0])]!
      addTo(stored, null)
      addTo(stored, { ...ticket, status: 5 })
      addTo(stored, { ...ticket, validity: { dateSpan: { start: 5, end: 5 } } })
    },
    presses: ['Info Tab Button', 'Profile Tab Button', 'MY TICKETS'],
    neighbour: 'Day ticket',
  },
}

const stored = (page: Page, entry: string) => page.evaluate((name) => localStorage.getItem(name) ?? '', entry)

/** Entries hold JSON inside JSON; those of a single venue do not. */
const isPlain = (entry: string) => entry.endsWith(`:${park}`)

async function spoil(page: Page, { entry, spoil }: Kind) {
  const texts = Object.entries(JSON.parse(await stored(page, entry)))
  const fields = json(Object.fromEntries(texts.map(([name, text]) => [name, isPlain(entry) ? text : JSON.parse(text as string)])))
  spoil(fields)
  const spoilt = Object.entries(fields).map(([name, value]) => [name, isPlain(entry) ? value : JSON.stringify(value)])
  await page.evaluate(([name, text]) => localStorage.setItem(name!, text!), [entry, JSON.stringify(Object.fromEntries(spoilt))])
}

test('a record that is none is all that is missing, in every part of the app', async ({ page, platform, errors }) => {
  test.slow()
  await setGuestLocation(page, 'Cindora')
  await enterPark(page, 'Cindora')
  await signInAsMara(page)
  for (const { entry, known, neighbour } of Object.values(kinds)) {
    await expect.poll(() => stored(page, entry), { message: entry }).toContain(known ?? neighbour)
  }

  // no app runs there that would write over it
  await page.goto('/stand')
  for (const kind of Object.values(kinds)) await spoil(page, kind)
  await setPlatformResponse(page, platform, '500')
  await enterPark(page, 'Cindora')
  for (const [kind, { presses = [], inMenu, neighbour }] of Object.entries(kinds)) {
    await test.step(kind, async () => {
      for (const name of presses) await page.getByRole('button', { name, exact: true }).click()
      if (inMenu) await page.getByRole('dialog').getByRole('button', { name: inMenu }).click()
      // by its role: what the tabs behind show is none of it
      await expect.soft(page.getByRole('button', { name: neighbour }).first()).toBeVisible()
      await expect.soft(page.getByRole('button', { name: 'Try Again' })).toHaveCount(0)
    })
  }
  // the platform's silence is no failure of the app
  expect(errors.filter((error) => /TypeError|valid as a React child/.test(error))).toEqual([])
  errors.length = 0
})
