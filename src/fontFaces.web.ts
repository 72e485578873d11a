import { untilQuiet } from '@device/inTime'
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

/** A browser fetches a cut when the first text wears it, and shows that text in its own font until then. */
export function addFontFaces() {
  const style = document.createElement('style')
  const face = (family: string, file: string, weight: number) =>
    `@font-face { font-family: '${family}'; font-weight: ${weight}; src: url('${file}'); font-display: swap }`
  // the app names each cut; notices and the desk are plain HTML, which asks one family for weights
  style.textContent = Object.entries(files)
    .flatMap(([cut, file], index) => [face(cut, file, 400), face('Sora', file, 100 * (index + 1))])
    .concat(Object.entries(others).map(([cut, file]) => face(cut, file, 400)))
    .concat('body { font-family: Sora, sans-serif }')
    .join('\n')
  document.head.append(style)
  // a browser asks for a cut once: what has failed without a network comes with a new sheet
  addEventListener('online', () => {
    if ([...document.fonts].some(({ status }) => status === 'error')) style.textContent += '\n'
  })
  // the cuts that nearly every screen wears: the next one shall not open in the browser's own font, nor the first wait for them
  setTimeout(async () => {
    await untilQuiet(8000)
    for (const cut of ['Regular', 'Medium', 'SemiBold', 'Bold', 'ExtraBold']) document.fonts.load(`16px Sora-${cut}`).catch(() => {})
  }, 2000)
}
