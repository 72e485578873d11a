const { spacing, borderRadius } = require('tailwindcss/defaultTheme')

const roles = ['primary', 'secondary', 'tertiary', 'link', 'highlight', 'textPrimary', 'textSecondary', 'canvas', 'error']
const greys = { g0: '#000000', g1: '#1A1A1A', g2: '#474747', g3: '#BABABA', g4: '#D8D8D8', g5: '#F2F2F2', g6: '#FFFFFF' }
const weights = ['thin', 'extralight', 'light', 'normal', 'medium', 'semibold', 'bold', 'extrabold']
// a phone takes the first; in a browser the others stand in until that has come (libs/core/src/brand/fontFaces.web.ts)
const face = (cut) => [cut, `${cut}-near`, 'sans-serif']
const sora = {
  sora: face('Sora-Regular'),
  'sora-medium': face('Sora-Medium'),
  'sora-semibold': face('Sora-SemiBold'),
  'sora-bold': face('Sora-Bold'),
  'sora-extrabold': face('Sora-ExtraBold'),
}
const inter = { inter: face('Inter-Regular'), 'inter-medium': face('Inter-Medium'), 'inter-bold': face('Inter-Bold') }
const each = (names, entry) => Object.fromEntries(names.map(entry))

// Who wants larger letters in a browser enlarges the rem: letters are measured in it, and what lies around them is not.
const inPixels = (sizes) =>
  Object.fromEntries(Object.entries(sizes).map(([name, size]) => [name, size.replace(/^([\d.]+)rem$/, (_, rem) => `${16 * rem}px`)]))
// A browser knows no limit for that: `Words` says in --most how many times larger they may become. A phone has the limit itself.
const isBrowser = [undefined, 'web'].includes(process.env.NATIVEWIND_OS)
const inRem = (size) =>
  size.replace(/^([\d.]+)px$/, (_, pixels) => (isBrowser ? `min(${pixels / 16}rem, ${pixels}px * var(--most, 99))` : `${pixels / 16}rem`))

module.exports = {
  content: ['./src/**/*.{ts,tsx}', './libs/**/*.{ts,tsx}'],
  presets: [require('nativewind/preset')],
  darkMode: 'class',
  // a weight is a cut of the brand's font, not a number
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
        // what a phone reads; a browser takes the class's own declaration
        '.tabular-nums': { '-rn-font-variant': 'tabular-nums' },
      })
    },
  ],
}
