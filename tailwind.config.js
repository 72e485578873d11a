const roles = ['primary', 'secondary', 'tertiary', 'link', 'highlight', 'textPrimary', 'textSecondary', 'canvas', 'error']
const greys = { g0: '#000000', g1: '#1A1A1A', g2: '#474747', g3: '#BABABA', g4: '#D8D8D8', g5: '#F2F2F2', g6: '#FFFFFF' }
const weights = ['thin', 'extralight', 'light', 'normal', 'medium', 'semibold', 'bold', 'extrabold']
const sora = {
  sora: 'Sora-Regular',
  'sora-medium': 'Sora-Medium',
  'sora-semibold': 'Sora-SemiBold',
  'sora-bold': 'Sora-Bold',
  'sora-extrabold': 'Sora-ExtraBold',
}
const each = (names, entry) => Object.fromEntries(names.map(entry))

module.exports = {
  content: ['./src/**/*.{ts,tsx}', './libs/**/*.{ts,tsx}'],
  presets: [require('nativewind/preset')],
  darkMode: 'class',
  // a weight is a cut of the brand's font, not a number
  corePlugins: { fontWeight: false },
  theme: {
    extend: {
      colors: { ...greys, ...each(roles, (role) => [role, `rgb(var(--color-zu-base-${role}) / <alpha-value>)`]) },
      fontFamily: { ...sora, ...each(weights, (weight) => [`zu-${weight}`, `var(--font-zu-${weight})`]) },
    },
  },
  plugins: [
    ({ addUtilities }) => {
      addUtilities(each(weights, (weight) => [`.font-${weight}`, { fontFamily: `var(--font-zu-${weight})` }]))
      addUtilities({
        '.textAlignVertical-middle': { verticalAlign: 'middle' },
        // what a phone reads; a browser takes the class's own declaration
        '.tabular-nums': { '-rn-font-variant': 'tabular-nums' },
      })
    },
  ],
}
