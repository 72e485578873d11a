import { DEFAULT_POI_COLOURS, PoiListCmp, type PoiListProps } from '@guide'
import { FlashList } from '@shopify/flash-list'
import { useEffect, useState } from 'react'
import { Text, View } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import type { FilterState } from '../../libs/guide/src/filters/FilterAxis'
import { type Choice, usePlaces } from '../../libs/guide/src/list/usePlaces'

type Park = Pick<PoiListProps, 'pois' | 'events' | 'config'>

const all: Choice = { categoryIds: [], filterState: {}, sortKey: 'default' }
const orders = ['name', 'nextEvent', 'waitTime', 'distance', 'fastTrack'] as const
const here = { lat: 48.6, lon: 15.4 }
const now = new Date()
const rounds = 25

/** One choice for each tab, for the first value of each filter, and for each sort order. */
function choicesOf({ tabs, axes }: ReturnType<typeof usePlaces>): Record<string, Choice> {
  const stateOf = (axis: (typeof axes)[number]): FilterState[string] => {
    const { label, kind } = axis
    if (kind === 'categorical') return { kind, label, selected: axis.values.slice(0, 1) }
    return kind === 'numeric' ? { kind, label, value: axis.max } : { kind, label, value: true }
  }
  return {
    ...Object.fromEntries(tabs.map(({ id, label }) => [label, { ...all, categoryIds: [id] }])),
    ...Object.fromEntries(axes.map((axis) => [axis.displayLabel, { ...all, filterState: { [axis.label]: stateOf(axis) } }])),
    ...Object.fromEntries(orders.map((sortKey) => [`by ${sortKey}`, { ...all, sortKey }])),
  }
}

const frame = () => new Promise((next) => setTimeout(next))

/** Defines the global `measureChoices()`, which returns the median time in ms that `usePlaces` takes for each choice. */
function Choices({ park }: { park: Park }) {
  // memoisation would skip the work to measure
  'use no memo'
  const [choice, setChoice] = useState(all)
  const begin = performance.now()
  const places = usePlaces({ ...park, userLocation: here }, choice, now)
  const ms = performance.now() - begin
  Object.assign(globalThis, { lastMs: ms })

  async function measureChoices() {
    const times: Record<string, number> = {}
    for (const [name, next] of Object.entries(choicesOf(places))) {
      const seen: number[] = []
      for (let round = 0; round < rounds; round++) {
        setChoice(next)
        await frame()
        seen.push((globalThis as unknown as { lastMs: number }).lastMs)
        setChoice(all)
        await frame()
      }
      times[name] = seen.sort((a, b) => a - b)[Math.floor(rounds / 2)]!
    }
    return times
  }
  Object.assign(globalThis, { measureChoices })
  return null
}

const EmptyRows = ({ park }: { park: Park }) => (
  <FlashList data={park.pois} keyExtractor={({ id }) => id} renderItem={() => <View style={{ height: 94, borderBottomWidth: 1 }} />} />
)

/** The URL's hash selects the page: the guide of a large park, a list of as many empty rows, or the measurement of choices. */
export function GuideSpeed({ park }: { park: Park }) {
  const page = location.hash.slice(1)
  const [isReady, setReady] = useState(false)
  // images and fonts have loaded by then
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), 2000)
    return () => clearTimeout(timer)
  }, [])
  return (
    <SafeAreaProvider>
      {page === 'guide' && <PoiListCmp {...park} colours={DEFAULT_POI_COLOURS} venueMode="in-venue" onPoiPress={() => {}} />}
      {page === 'rows' && <EmptyRows park={park} />}
      {page === 'choices' && <Choices park={park} />}
      {isReady && <Text style={{ position: 'absolute', opacity: 0 }}>ready</Text>}
    </SafeAreaProvider>
  )
}
