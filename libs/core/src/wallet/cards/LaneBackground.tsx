import { Hills } from '@widgets/Hills'
import { Image, type ImageSourcePropType } from 'react-native'
import { Circle, Svg } from 'react-native-svg'

type LaneBackgroundProps = { image?: ImageSourcePropType; className: string }

/** The image behind a card, or a default drawing of two soft circles over hills. */
export function LaneBackground({ image, className }: LaneBackgroundProps) {
  if (image) return <Image source={image} resizeMode="cover" className={className} style={{ width: '100%', height: '100%' }} />
  return (
    <>
      {/* fixed size: circles that scale with the screen would be cut off at the bottom of this box */}
      <Svg aria-hidden width="100%" height={620} pointerEvents="none" style={top}>
        <Circle cx="50%" cy={300} r={310} fill="#FFFFFF" fillOpacity={0.05} />
        <Circle cx="50%" cy={300} r={215} fill="#FFFFFF" fillOpacity={0.05} />
      </Svg>
      <Hills colour="#FFFFFF" height={170} opacity={0.08} />
    </>
  )
}

const top = { position: 'absolute', top: 0, left: 0 } as const
