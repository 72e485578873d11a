import { compileForPhone } from '@testing/phoneStyles'
import { defaultStyles } from './defaultStyles'
import { mergeClasses } from './mergeClasses'

const entries = Object.entries(defaultStyles).flatMap(([component, styles]) =>
  Object.entries(styles).map(([element, classes]) => ({ component, element, classes })),
)

test('every class has an effect on a phone', async () => {
  const classes = [...new Set(entries.flatMap((entry) => entry.classes.split(' ')))]
  const { rules = {} } = await compileForPhone(...classes)
  const isDrawn = (name: string) => rules[name]?.n?.some((rule) => 'd' in rule && rule.d?.length)
  expect(classes.filter((name) => !isDrawn(name))).toEqual([])
})

test('texts for dark cards differ from their light versions only in colour', () => {
  const inOneColour = (classes?: string) => classes && mergeClasses(classes, 'text-black').split(' ').sort()
  const twins = entries.filter(({ component, element }) => /Dark$/.test(component) || /Dark$/.test(element))
  expect(twins).toHaveLength(30)
  for (const { component, element, classes } of twins) {
    const light = defaultStyles[component.replace(/Dark$/, '')]?.[element.replace(/Dark$/, '')]
    expect([component, element, inOneColour(classes)]).toEqual([component, element, inOneColour(light)])
  }
})
