import { clock } from '@testing/clock'
import { afterModalsClosed, type Layer, openModal, setModalLeaving } from './modalQueue'

beforeEach(() => clock.stop())

const opened: string[] = []
const open = (name: string, around?: Layer) => {
  const layer = { around, isLeaving: false }
  return { layer, end: openModal(layer, () => opened.push(name)) }
}

test('an iPhone gets its layers one after the other, and a page when none is leaving', async () => {
  const sheet = open('sheet')
  open('dialog in the sheet', sheet.layer).end()
  await clock.pass(100)
  const next = open('next sheet')
  expect(opened).toEqual(['sheet', 'dialog in the sheet'])

  // the sheet says that it leaves only after the press
  afterModalsClosed(async () => opened.push('page'))
  setModalLeaving(sheet.layer, true)
  await clock.pass(1000)
  expect(opened).toHaveLength(2)

  sheet.end()
  await clock.pass(99)
  expect(opened).toHaveLength(2)
  await clock.pass(1)
  expect(opened.slice(2).sort()).toEqual(['next sheet', 'page'])

  // over a layer that stays a page opens at once
  afterModalsClosed(async () => opened.push('page over it'))
  open('given up').end()
  await clock.pass(0)
  next.end()
  await clock.pass(1000)
  expect(opened.slice(4)).toEqual(['page over it'])
})
