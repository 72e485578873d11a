import { type Brand, ZuBrandProvider } from '@core/brand/brand'
import { ZuTailwindThemeProvider } from '@core/brand/styleVariables'
import { TranslationProvider } from '@core/brand/texts'
import { applyPhoneStyles } from '@testing/phoneStyles'
import { render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { ZuText, type ZuTextProps } from './ZuText'

const brand: Brand = {
  baseColours: {},
  brandTextStyles: { DialogToast: { title: 'text-[31px]', message: '' }, Own: { line: 'text-[32px]' } },
  fonts: { thin: '', extraLight: '', light: '', normal: 'Sora-Regular', medium: '', semibold: '', bold: 'Sora-Bold', extrabold: '' },
}
const texts: Record<string, string> = { Hours: 'Opening hours' }

const show = (props: Partial<ZuTextProps>) =>
  render(
    <ZuBrandProvider brand={brand}>
      <ZuTailwindThemeProvider>
        <TranslationProvider resolveText={(id) => texts[id] ?? id}>
          <ZuText component="DialogToast" element="title" {...props} />
        </TranslationProvider>
      </ZuTailwindThemeProvider>
    </ZuBrandProvider>,
  )

const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style) ?? {}

beforeAll(() =>
  applyPhoneStyles('text-lg text-xl text-[31px] text-[32px] text-[33px] text-[34px] font-sora font-bold tabular-nums text-primary'),
)

test.each<[string, Partial<ZuTextProps>, number | undefined]>([
  ['the brand’s class', {}, 31],
  ['the default class if the brand’s is empty', { element: 'message' }, 18],
  ['the default class if the brand has none', { element: 'confirm' }, 20],
  ['the brand’s class for a text unknown to the core', { component: 'Own', element: 'line' }, 32],
  ['no class for an unknown text', { component: 'Own', element: 'other' }, undefined],
  ['the text styles passed as a prop', { brandTextStyles: { DialogToast: { title: 'text-[33px]' } } }, 33],
  ['the default class if the text styles passed as a prop lack this text, even if the brand has it', { brandTextStyles: {} }, 20],
  ['the class passed as a prop', { brandClassName: 'text-[34px]', brandTextStyles: { DialogToast: { title: 'text-[33px]' } } }, 34],
  ['no class if an empty one is passed as a prop', { brandClassName: '' }, undefined],
])('uses %s', (_, props, fontSize) => {
  show({ text: 'Hello', ...props })
  expect(styleOf('Hello').fontSize).toBe(fontSize)
})

test('uses the brand’s font for a weight, and prefers the colour of `style` to that of the class', () => {
  show({ text: 'Hello', brandClassName: 'font-bold font-sora tabular-nums text-primary' })
  expect(styleOf('Hello')).toMatchObject({ fontFamily: 'Sora-Bold', fontVariant: 'tabular-nums', color: 'rgba(30, 110, 153, 1)' })
  show({ text: 'Hello', brandClassName: 'text-primary', style: { color: 'red' } })
  expect(styleOf('Hello')).toMatchObject({ color: 'red' })
})

test.each<[string, string, Partial<ZuTextProps>]>([
  ['the text with the given id', 'Opening hours', { textId: 'Hours' }],
  ['what the brand returns for an unknown id', 'Unknown', { textId: 'Unknown' }],
  ['the text from the resolver passed as a prop', 'Hours!', { textId: 'Hours', resolveText: (id) => `${id}!` }],
  ['a literal text instead of the one with the id', 'Hours', { textId: 'Hours', text: 'Hours' }],
  ['no text if the literal text is empty', '', { textId: 'Hours', text: '' }],
  ['an addition after a space', 'Opening hours : 9', { textId: 'Hours', textAddOn: ': 9' }],
  ['an addition without a text', ' X', { textAddOn: 'X' }],
])('shows %s', (_, shown, props) => {
  show({ testID: 'text', ...props })
  expect(screen.getByTestId('text').props.children).toBe(shown)
})

test.each([
  [true, [0, 1]],
  [false, [1, 0]],
])('fills the text with a gradient (vertical: %s)', (isVertical, end) => {
  show({ text: 'Hello', gradient: { fromColour: '#FF0000', toColour: '#0000FF', isVertical } })
  expect(screen.getByTestId('linearGradientCmp').props).toMatchObject({
    colors: [0xffff0000, 0xff0000ff],
    startPoint: [0, 0],
    endPoint: end,
  })
})
