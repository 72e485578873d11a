import type { Page } from '@playwright/test'
import { enterPark, expect, setGuestLocation, setPlatformResponse, signInAsMara, test } from './fixtures'

/** Any JSON value, typed for convenient access. */
type Json = Json[] & { [name: string]: Json }
const json = (value: unknown) => value as Json

/** A kind of persisted content, and the screen that shows it. */
type Kind = {
  /** key in `localStorage` */
  entry: string
  /** adds invalid or incomplete records to the persisted state */
  corrupt: (stored: Json) => void
  /** buttons that lead here from the screen of the previous kind; missing if it is the same screen (home, at first) */
  presses?: (string | RegExp)[]
  /** one more button, in the floating menu that `presses` opens */
  inMenu?: string
  /** text of a valid record, which the screen has to show */
  validText: string
  /** text to wait for in the persisted entry before `corrupt` changes it; defaults to `validText` */
  storedText?: string
}

const park = 'ZANO_CR'

/** Adds a record to the state of an entity adapter. */
function addTo({ ids, entities }: Json, record: unknown) {
  const id = `broken-${ids?.length}`
  ids?.unshift(json(id))
  entities![id] = json(record && { ...record, id })
}

const kinds: Record<string, Kind> = {
  hours: {
    entry: 'persist:venueHours',
    corrupt: ({ venueDataMap }) => venueDataMap![park]!.venueHours!.days![0]!.hours!.unshift(json(null)),
    validText: 'Closed for repairs',
  },
  queue: {
    entry: 'persist:tandri',
    corrupt({ venueDataMap }) {
      const waiting = { id: 'waiting', state: 'waiting', attraction: 'Ember Run' }
      venueDataMap![park] = json({
        isAnonymous: false,
        reservation: {},
        attraction: {},
        barcodes: {},
        rides: [],
        root: { data: { active: true, available: true } },
        reservations: { items: [{ data: null }, { data: waiting }] },
      })
    },
    validText: 'Ember Run',
    storedText: 'venueDataMap',
  },
  events: {
    entry: `persist:event:${park}`,
    corrupt(stored) {
      addTo(stored, null)
      stored.schedules!.unshift(json(null))
      // earlier versions stored no ids
      delete stored.ids
    },
    validText: 'Tales of Tin',
  },
  messages: {
    entry: 'persist:experience',
    corrupt(stored) {
      addTo(stored, null)
      addTo(stored, { venueId: park, subject: {}, links: 'none' })
    },
    presses: [/^Messages/],
    validText: 'A free refill for you',
  },
  points: {
    entry: `persist:poi:${park}`,
    corrupt({ data }) {
      delete data![0]!.extensions
      data!.unshift(json(null))
    },
    presses: ['Back', 'Floating menu'],
    inMenu: 'Park Guide',
    validText: 'Cloud Swing',
  },
  plan: {
    entry: 'persist:plan',
    corrupt: ({ byScope }) => {
      for (const { items } of Object.values(byScope!)) items!.unshift(json(null))
    },
    presses: ['Floating menu'],
    inMenu: 'My Plan',
    validText: 'Hill Kitchen',
    storedText: 'cr-kitchen',
  },
  wallet: {
    entry: 'persist:entitlement',
    corrupt(stored) {
      const ticket = stored.entities![String(stored.ids![0])]!
      addTo(stored, null)
      addTo(stored, { ...ticket, status: 5 })
      addTo(stored, { ...ticket, validity: { dateSpan: { start: 5, end: 5 } } })
    },
    presses: ['Info Tab Button', 'Profile Tab Button', 'MY TICKETS'],
    validText: 'Day ticket',
  },
}

const stored = (page: Page, entry: string) => page.evaluate((name) => localStorage.getItem(name) ?? '', entry)

/** Whether an entry is plain JSON. Only entries of a single venue are; in others, each field is a JSON string. */
const isPlain = (entry: string) => entry.endsWith(`:${park}`)

async function corruptEntry(page: Page, { entry, corrupt }: Kind) {
  const texts = Object.entries(JSON.parse(await stored(page, entry)))
  const fields = json(Object.fromEntries(texts.map(([name, text]) => [name, isPlain(entry) ? text : JSON.parse(text as string)])))
  corrupt(fields)
  const entries = Object.entries(fields).map(([name, value]) => [name, isPlain(entry) ? value : JSON.stringify(value)])
  await page.evaluate(([name, text]) => localStorage.setItem(name!, text!), [entry, JSON.stringify(Object.fromEntries(entries))])
}

test('hides invalid records of the persisted state, and shows all others', async ({ page, platform, errors }) => {
  test.slow()
  await setGuestLocation(page, 'Cindora')
  await enterPark(page, 'Cindora')
  await signInAsMara(page)
  for (const { entry, storedText, validText } of Object.values(kinds)) {
    await expect.poll(() => stored(page, entry), { message: entry }).toContain(storedText ?? validText)
  }

  // the app does not run on this page, so it cannot overwrite the changes
  await page.goto('/stand')
  for (const kind of Object.values(kinds)) await corruptEntry(page, kind)
  await setPlatformResponse(page, platform, '500')
  await enterPark(page, 'Cindora')
  for (const [kind, { presses = [], inMenu, validText }] of Object.entries(kinds)) {
    await test.step(kind, async () => {
      for (const name of presses) await page.getByRole('button', { name, exact: true }).click()
      if (inMenu) await page.getByRole('dialog').getByRole('button', { name: inMenu }).click()
      // by role, because `getByText` also finds texts in hidden tabs
      await expect.soft(page.getByRole('button', { name: validText }).first()).toBeVisible()
      await expect.soft(page.getByRole('button', { name: 'Try Again' })).toHaveCount(0)
    })
  }
  // ignore failed requests: the platform fails on purpose
  expect(errors.filter((error) => /TypeError|valid as a React child/.test(error))).toEqual([])
  errors.length = 0
})
