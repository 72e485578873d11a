import { DEFAULT_POI_COLOURS, PoiListCmp, type PoiListProps } from '@guide'
import { FlashList } from '@shopify/flash-list'
import { useEffect, useState } from 'react'
import { Text, View } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import type { FilterState } from '../src/filters/FilterAxis'
import { type Choice, usePlaces } from '../src/list/usePlaces'

type Park = Pick<PoiListProps, 'pois' | 'events' | 'config'>

const noChoice: Choice = { categoryIds: [], filterState: {}, sortKey: 'default' }
const sortKeys = ['name', 'nextEvent', 'waitTime', 'distance', 'fastTrack'] as const
const guestPosition = { lat: 48.6, lon: 15.4 }
const now = new Date()
const rounds = 25

/** One choice for each tab, filter and sort order. A filter with a list of values selects the first, a numeric one its maximum. */
function choicesOf({ tabs, axes }: ReturnType<typeof usePlaces>): Record<string, Choice> {
  const stateOf = (axis: (typeof axes)[number]): FilterState[string] => {
    const { label, kind } = axis
    if (kind === 'categorical') return { kind, label, selected: axis.values.slice(0, 1) }
    return kind === 'numeric' ? { kind, label, value: axis.max } : { kind, label, value: true }
  }
  return {
    ...Object.fromEntries(tabs.map(({ id, label }) => [label, { ...noChoice, categoryIds: [id] }])),
    ...Object.fromEntries(axes.map((axis) => [axis.displayLabel, { ...noChoice, filterState: { [axis.label]: stateOf(axis) } }])),
    ...Object.fromEntries(sortKeys.map((sortKey) => [`by ${sortKey}`, { ...noChoice, sortKey }])),
  }
}

const waitForRender = () => new Promise((next) => setTimeout(next))

/** Defines the global `measureChoices()`, which returns the median time in ms that `usePlaces` takes for each choice. */
function ChoiceTimer({ park }: { park: Park }) {
  const [choice, setChoice] = useState(noChoice)
  const startMs = performance.now()
  const places = usePlaces({ ...park, userLocation: guestPosition }, choice, now)
  const durationMs = performance.now() - startMs
  Object.assign(globalThis, { lastMs: durationMs })

  async function measureChoices() {
    const times: Record<string, number> = {}
    for (const [name, next] of Object.entries(choicesOf(places))) {
      const durationsMs: number[] = []
      for (let round = 0; round < rounds; round++) {
        setChoice(next)
        await waitForRender()
        durationsMs.push((globalThis as unknown as { lastMs: number }).lastMs)
        setChoice(noChoice)
        await waitForRender()
      }
      times[name] = durationsMs.sort((a, b) => a - b)[Math.floor(rounds / 2)]!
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
      {page === 'choices' && <ChoiceTimer park={park} />}
      {isReady && <Text style={{ position: 'absolute', opacity: 0 }}>ready</Text>}
    </SafeAreaProvider>
  )
}
