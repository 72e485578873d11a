import { waitForNetworkIdle } from '@device/withTimeout'
import interRegular from '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'
import interMedium from '@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf'
import interBold from '@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'
import thin from '@expo-google-fonts/sora/100Thin/Sora_100Thin.ttf'
import extraLight from '@expo-google-fonts/sora/200ExtraLight/Sora_200ExtraLight.ttf'
import light from '@expo-google-fonts/sora/300Light/Sora_300Light.ttf'
import regular from '@expo-google-fonts/sora/400Regular/Sora_400Regular.ttf'
import medium from '@expo-google-fonts/sora/500Medium/Sora_500Medium.ttf'
import semiBold from '@expo-google-fonts/sora/600SemiBold/Sora_600SemiBold.ttf'
import bold from '@expo-google-fonts/sora/700Bold/Sora_700Bold.ttf'
import extraBold from '@expo-google-fonts/sora/800ExtraBold/Sora_800ExtraBold.ttf'

/** From the lightest cut, which a style sheet calls 100, to 800. */
const files = {
  'Sora-Thin': thin,
  'Sora-ExtraLight': extraLight,
  'Sora-Light': light,
  'Sora-Regular': regular,
  'Sora-Medium': medium,
  'Sora-SemiBold': semiBold,
  'Sora-Bold': bold,
  'Sora-ExtraBold': extraBold,
}

/** The webcams wear these. */
const others = { 'Inter-Regular': interRegular, 'Inter-Medium': interMedium, 'Inter-Bold': interBold }

type Lender = { names: string[]; widths: Record<string, number> }

/**
 * Faces that phones and desks have by themselves, and how wide the app's texts run in each of our cuts, in % of their width in that face.
 * Of two that a device has, the later one is taken.
 */
const lenders: Lender[] = [
  {
    names: ['Roboto', 'Roboto-Regular'],
    widths: {
      ...{ 'Sora-Thin': 110.7, 'Sora-ExtraLight': 111.7, 'Sora-Light': 112.7, 'Sora-Regular': 113.8, 'Sora-Medium': 114.6 },
      ...{ 'Inter-Regular': 107.2, 'Inter-Medium': 108.3 },
    },
  },
  {
    names: ['Roboto Bold', 'Roboto-Bold', 'Roboto'],
    widths: { 'Sora-SemiBold': 113.6, 'Sora-Bold': 114.4, 'Sora-ExtraBold': 115.1, 'Inter-Bold': 108.9 },
  },
  {
    names: ['Arial', 'ArialMT', 'Liberation Sans'],
    widths: {
      ...{ 'Sora-Thin': 110.1, 'Sora-ExtraLight': 111.1, 'Sora-Light': 112.1, 'Sora-Regular': 113.2, 'Sora-Medium': 114 },
      ...{ 'Inter-Regular': 106.6, 'Inter-Medium': 107.7 },
    },
  },
  {
    names: ['Arial Bold', 'Arial-BoldMT', 'Liberation Sans Bold'],
    widths: { 'Sora-SemiBold': 106.7, 'Sora-Bold': 107.4, 'Sora-ExtraBold': 108.1, 'Inter-Bold': 102.3 },
  },
]

/** tailwind.config.js names it too */
const standInEnd = '-near'
const standInOf = (cut: string) => cut + standInEnd

/** Until a cut has come, its texts stand in a face of the same measures: no line breaks anew or moves when it is there. */
export const withFallbackFonts = <Fonts extends Record<string, string>>(fonts: Fonts) =>
  Object.fromEntries(Object.entries(fonts).map(([weight, cut]) => [weight, `${cut}, ${standInOf(cut)}, sans-serif`])) as Fonts

function standIn(cut: string, { names, widths }: Lender) {
  const width = widths[cut] ?? 100
  // how far our faces reach above and below the line, in % of their size
  const [above, below] = cut.startsWith('Sora') ? [97, 29] : [97, 24]
  const measures = `size-adjust: ${width}%; ascent-override: ${(100 * above) / width}%; descent-override: ${(100 * below) / width}%`
  return `@font-face { font-family: '${standInOf(cut)}'; src: ${names.map((name) => `local('${name}')`)}; ${measures}; line-gap-override: 0% }`
}

/** A browser fetches a cut when the first text wears it, and shows that text in its stand-in until then. */
export function addFontFaces() {
  const lent = document.createElement('style')
  lent.textContent = lenders.flatMap((lender) => Object.keys(lender.widths).map((cut) => standIn(cut, lender))).join('\n')
  const style = document.createElement('style')
  const face = (family: string, file: string, weight: number) =>
    `@font-face { font-family: '${family}'; font-weight: ${weight}; src: url('${file}'); font-display: swap }`
  // the app names each cut; notices and the desk are plain HTML, which asks one family for weights
  style.textContent = Object.entries(files)
    .flatMap(([cut, file], index) => [face(cut, file, 400), face('Sora', file, 100 * (index + 1))])
    .concat(Object.entries(others).map(([cut, file]) => face(cut, file, 400)))
    .concat(`body { font-family: Sora, ${standInOf('Sora-Regular')}, sans-serif }`)
    .join('\n')
  document.head.append(lent, style)
  // a browser asks for a cut once: what has failed without a network comes with a new sheet
  addEventListener('online', () => {
    const ours = [...document.fonts].filter(({ family }) => !family.includes(standInEnd))
    if (ours.some(({ status }) => status === 'error')) style.textContent += '\n'
  })
  // the cuts that nearly every screen wears: the next one shall not open in their stand-ins, nor the first wait for them
  setTimeout(async () => {
    await waitForNetworkIdle(8000)
    for (const cut of ['Regular', 'Medium', 'SemiBold', 'Bold', 'ExtraBold']) document.fonts.load(`16px Sora-${cut}`).catch(() => {})
  }, 2000)
}
