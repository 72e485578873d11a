import { clock } from '@testing/clock'
import { afterModalsClosed, type Layer, openModal, setModalClosing } from './modalQueue'

beforeEach(() => clock.stop())

const opened: string[] = []
const open = (name: string, parent?: Layer) => {
  const layer: Layer = { parent, isClosing: false }
  return { layer, end: openModal(layer, () => opened.push(name)) }
}

test('on iOS, opens a layer when only those that contain it are open, and a page when no layer is closing', async () => {
  const sheet = open('sheet')
  open('dialog in the sheet', sheet.layer).end()
  await clock.pass(100)
  const next = open('next sheet')
  expect(opened).toEqual(['sheet', 'dialog in the sheet'])

  // the sheet reports only after the press that it is closing
  afterModalsClosed(async () => opened.push('page'))
  setModalClosing(sheet.layer, true)
  await clock.pass(1000)
  expect(opened).toHaveLength(2)

  sheet.end()
  await clock.pass(99)
  expect(opened).toHaveLength(2)
  await clock.pass(1)
  expect(opened.slice(2).sort()).toEqual(['next sheet', 'page'])

  // a page opens immediately over a layer that stays open
  afterModalsClosed(async () => opened.push('page over it'))
  open('closed before its turn').end()
  await clock.pass(0)
  next.end()
  await clock.pass(1000)
  expect(opened.slice(4)).toEqual(['page over it'])
})
