import { clock } from '@testing/clock'
import { afterLayers, type Layer, openLayer, tellLeaving } from './layers'

beforeEach(() => clock.stop())

const opened: string[] = []
const open = (name: string, around?: Layer) => {
  const layer = { around, isLeaving: false }
  return { layer, end: openLayer(layer, () => opened.push(name)) }
}

test('an iPhone gets its layers one after the other, and a page when none is leaving', async () => {
  const sheet = open('sheet')
  open('dialog in the sheet', sheet.layer).end()
  await clock.pass(100)
  const next = open('next sheet')
  expect(opened).toEqual(['sheet', 'dialog in the sheet'])

  // the sheet says that it leaves only after the press
  afterLayers(async () => opened.push('page'))
  tellLeaving(sheet.layer, true)
  await clock.pass(1000)
  expect(opened).toHaveLength(2)

  sheet.end()
  await clock.pass(99)
  expect(opened).toHaveLength(2)
  await clock.pass(1)
  expect(opened.slice(2).sort()).toEqual(['next sheet', 'page'])

  // over a layer that stays a page opens at once
  afterLayers(async () => opened.push('page over it'))
  open('given up').end()
  await clock.pass(0)
  next.end()
  await clock.pass(1000)
  expect(opened.slice(4)).toEqual(['page over it'])
})
