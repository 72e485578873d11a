import { defaultStyles } from '@core/brand/defaultStyles'
import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'
import { Section } from './Section'

/** The background of a text in the app, by the component's name and the text's classes. */
const backgrounds: [style: RegExp, background: string][] = [
  [/^(Scan|.+Dark) /, 'bg-black'],
  [/text-white/, 'bg-black'],
  [/text-canvas/, 'bg-primary'],
  [/text-(text|primary|secondary|link|highlight|error)/, 'bg-canvas'],
  [/./, 'bg-white'],
]

/** All text styles of the app, without changes by a brand. */
export const TextStyles = () =>
  Object.entries(defaultStyles).map(([component, elements]) => (
    <Section key={component} title={component}>
      <View className="gap-px">
        {Object.entries(elements).map(([element, classes]) => (
          <View key={element} className={`mx-2 px-2 ${backgrounds.find(([style]) => style.test(`${component} ${classes}`))?.[1]}`}>
            <ZuText component={component} element={element} text={element} brandTextStyles={{}} />
          </View>
        ))}
      </View>
    </Section>
  ))
