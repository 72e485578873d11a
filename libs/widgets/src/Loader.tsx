import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { Circle, G, Path, Svg } from 'react-native-svg'
import { Spinning } from './Spinning'

/** Where the eight cabins hang, from the one that leads to the one that trails, and how clearly each is seen. */
const cabins = [
  [72, 0],
  [51, 51],
  [0, 72],
  [-51, 51],
  [-72, 0],
  [-51, -51],
  [0, -72],
  [51, -51],
].map(([x, y], place) => ({ x, y, opacity: 1 - place / 10 }))

type LoaderProps = {
  colour: string
  size?: number
  /** what is being waited for */
  label?: string
}

/** The operator's wheel, turning. A short wait stays quiet: its place is kept, and it is seen after 300 ms. */
export function Loader({ colour, size = 48, label }: LoaderProps) {
  const [isSeen, setIsSeen] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsSeen(true), 300)
    return () => clearTimeout(timer)
  }, [])

  return (
    <View accessible accessibilityRole="progressbar" accessibilityLabel={label} style={{ width: size, height: size }}>
      {isSeen && (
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
