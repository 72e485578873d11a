import { compileForPhone } from '@testing/phoneStyles'
import { defaultStyles } from './defaultStyles'
import { mergeClasses } from './mergeClasses'

const entries = Object.entries(defaultStyles).flatMap(([component, styles]) =>
  Object.entries(styles).map(([element, classes]) => ({ component, element, classes })),
)

test('every class has an effect on a phone', async () => {
  const classes = [...new Set(entries.flatMap((entry) => entry.classes.split(' ')))]
  const { rules = {} } = await compileForPhone(...classes)
  const hasEffect = (name: string) => rules[name]?.n?.some((rule) => 'd' in rule && rule.d?.length)
  expect(classes.filter((name) => !hasEffect(name))).toEqual([])
})

test('texts for dark cards differ from their light versions only in colour', () => {
  const inOneColour = (classes?: string) => classes && mergeClasses(classes, 'text-black').split(' ').sort()
  const darkEntries = entries.filter(({ component, element }) => /Dark$/.test(component) || /Dark$/.test(element))
  expect(darkEntries).toHaveLength(30)
  for (const { component, element, classes } of darkEntries) {
    const light = defaultStyles[component.replace(/Dark$/, '')]?.[element.replace(/Dark$/, '')]
    expect([component, element, inOneColour(classes)]).toEqual([component, element, inOneColour(light)])
  }
})
