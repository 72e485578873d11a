const { spacing, borderRadius } = require('tailwindcss/defaultTheme')

const roles = ['primary', 'secondary', 'tertiary', 'link', 'highlight', 'textPrimary', 'textSecondary', 'canvas', 'error']
const greys = { g0: '#000000', g1: '#1A1A1A', g2: '#474747', g3: '#BABABA', g4: '#D8D8D8', g5: '#F2F2F2', g6: '#FFFFFF' }
const weights = ['thin', 'extralight', 'light', 'normal', 'medium', 'semibold', 'bold', 'extrabold']
// phones use the first; browsers show the others until it has loaded (libs/core/src/brand/fontFaces.web.ts)
const withFallback = (font) => [font, `${font}-near`, 'sans-serif']
const sora = {
  sora: withFallback('Sora-Regular'),
  'sora-medium': withFallback('Sora-Medium'),
  'sora-semibold': withFallback('Sora-SemiBold'),
  'sora-bold': withFallback('Sora-Bold'),
  'sora-extrabold': withFallback('Sora-ExtraBold'),
}
const inter = {
  inter: withFallback('Inter-Regular'),
  'inter-medium': withFallback('Inter-Medium'),
  'inter-bold': withFallback('Inter-Bold'),
}
const each = (names, entry) => Object.fromEntries(names.map(entry))

// Guests who want large text in a browser increase the rem. Font sizes, line heights and widths like max-w-md use it; spacing is in px.
const inPixels = (sizes) =>
  Object.fromEntries(Object.entries(sizes).map(([name, size]) => [name, size.replace(/^([\d.]+)rem$/, (_, rem) => `${16 * rem}px`)]))
// Phones can limit the font scale. Browsers cannot: there `ScalableText` sets the limit as --most.
const isBrowser = [undefined, 'web'].includes(process.env.NATIVEWIND_OS)
const inRem = (size) =>
  size.replace(/^([\d.]+)px$/, (_, pixels) => (isBrowser ? `min(${pixels / 16}rem, ${pixels}px * var(--most, 99))` : `${pixels / 16}rem`))

module.exports = {
  content: ['./src/**/*.{ts,tsx}', './libs/**/*.{ts,tsx}'],
  presets: [require('nativewind/preset')],
  darkMode: 'class',
  // replaced below: a font weight is a font file of the brand, not a number, and font sizes and line heights are in rem
  corePlugins: { fontWeight: false, fontSize: false, lineHeight: false },
  theme: {
    spacing: inPixels(spacing),
    borderRadius: inPixels(borderRadius),
    extend: {
      colors: { ...greys, ...each(roles, (role) => [role, `rgb(var(--color-zu-base-${role}) / <alpha-value>)`]) },
      fontFamily: { ...sora, ...inter, ...each(weights, (weight) => [`zu-${weight}`, `var(--font-zu-${weight})`]) },
    },
  },
  plugins: [
    ({ addUtilities, matchUtilities, theme }) => {
      const text = (size) => {
        const [fontSize, more] = [size].flat()
        return { fontSize: inRem(fontSize), ...more }
      }
      matchUtilities({ text }, { values: theme('fontSize'), type: ['absolute-size', 'relative-size', 'length', 'percentage'] })
      matchUtilities({ leading: (height) => ({ lineHeight: inRem(height) }) }, { values: theme('lineHeight') })
      addUtilities(each(weights, (weight) => [`.font-${weight}`, { fontFamily: `var(--font-zu-${weight})` }]))
      addUtilities({
        '.textAlignVertical-middle': { verticalAlign: 'middle' },
        // for phones; browsers use Tailwind's own declaration
        '.tabular-nums': { '-rn-font-variant': 'tabular-nums' },
      })
    },
  ],
}
