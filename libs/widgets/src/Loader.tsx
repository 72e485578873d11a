import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { Circle, G, Path, Svg } from 'react-native-svg'
import { Spinning } from './Spinning'

/** The eight cabins of the Ferris wheel. Their opacity decreases from the first to the last. */
const cabins = [
  [72, 0],
  [51, 51],
  [0, 72],
  [-51, 51],
  [-72, 0],
  [-51, -51],
  [0, -72],
  [51, -51],
].map(([x, y], index) => ({ x, y, opacity: 1 - index / 10 }))

type LoaderProps = {
  colour: string
  size?: number
  /** accessible name: what is loading */
  label?: string
}

/** The operator's Ferris wheel as a spinner. It appears after 300 ms, but takes up its space immediately. */
export function Loader({ colour, size = 48, label }: LoaderProps) {
  const [isVisible, setVisible] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setVisible(true), 300)
    return () => clearTimeout(timer)
  }, [])

  return (
    <View accessible accessibilityRole="progressbar" accessibilityLabel={label} style={{ width: size, height: size }}>
      {isVisible && (
        <Spinning>
          <Svg width={size} height={size} viewBox="-96 -96 192 192">
            <Path d="M-72 0H72M0-72V72M-51-51 51 51M-51 51 51-51" stroke={colour} strokeOpacity={0.5} strokeWidth={6} />
            <G fill={colour}>
              {cabins.map(({ opacity, x, y }) => (
                <Circle key={opacity} cx={x} cy={y} r={16} fillOpacity={opacity} />
              ))}
              <Circle r={14} />
            </G>
            <Circle r={72} fill="none" stroke={colour} strokeWidth={9} />
          </Svg>
        </Spinning>
      )}
    </View>
  )
}
