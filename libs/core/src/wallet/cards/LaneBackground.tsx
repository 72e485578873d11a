import { Hills } from '@widgets/Hills'
import { Image, type ImageSourcePropType } from 'react-native'
import { Circle, Svg } from 'react-native-svg'

type LaneGroundProps = { picture?: ImageSourcePropType; className: string }

/** Behind a card: the picture of its kind, else one quiet light over two hills. */
export function LaneBackground({ picture, className }: LaneGroundProps) {
  if (picture) return <Image source={picture} resizeMode="cover" className={className} style={{ width: '100%', height: '100%' }} />
  return (
    <>
      {/* in points on any screen: a light that grew with it would be cut off at the foot of this box */}
      <Svg aria-hidden width="100%" height={620} pointerEvents="none" style={top}>
        <Circle cx="50%" cy={300} r={310} fill="#FFFFFF" fillOpacity={0.05} />
        <Circle cx="50%" cy={300} r={215} fill="#FFFFFF" fillOpacity={0.05} />
      </Svg>
      <Hills colour="#FFFFFF" height={170} opacity={0.08} />
    </>
  )
}

const top = { position: 'absolute', top: 0, left: 0 } as const
