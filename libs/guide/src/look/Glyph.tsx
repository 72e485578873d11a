import { Path, Svg } from 'react-native-svg'

const shapes = {
  station:
    'M7 2V5.5M17 2V5.5M6 2H8M16 2H18M4.5 5.5H19.5A2 2 0 0 1 21.5 7.5V17.5A2 2 0 0 1 19.5 19.5H4.5A2 2 0 0 1 2.5 17.5V7.5A2 2 0 0 1 4.5 5.5ZM5.1 10.5A2.4 2.4 0 1 0 9.9 10.5 2.4 2.4 0 1 0 5.1 10.5M7.5 9V10.5L8.7 11M11.5 9H19M11.5 11.5H19M5 14.5H19M5 17H19',
  map: 'M3 6 9 4 15 6 21 4M3 6V20M9 4V18M15 6V20M21 4V18',
  calendar:
    'M5.5 5.5H18.5A2 2 0 0 1 20.5 7.5V18.5A2 2 0 0 1 18.5 20.5H5.5A2 2 0 0 1 3.5 18.5V7.5A2 2 0 0 1 5.5 5.5ZM3.5 10H20.5M8 3V7M16 3V7',
  sun: 'M8 12A4 4 0 1 0 16 12 4 4 0 1 0 8 12M12 2.5V4.5M12 19.5V21.5M2.5 12H4.5M19.5 12H21.5M5 5 6.5 6.5M17.5 17.5 19 19M5 19 6.5 17.5M17.5 6.5 19 5',
  camera:
    'M5 7H19A2 2 0 0 1 21 9V18A2 2 0 0 1 19 20H5A2 2 0 0 1 3 18V9A2 2 0 0 1 5 7ZM8 7 10 4H14L16 7M8.5 13.5A3.5 3.5 0 1 0 15.5 13.5 3.5 3.5 0 1 0 8.5 13.5',
  chevron: 'M9 6 15 12 9 18',
}

type GlyphProps = { name: keyof typeof shapes; size: number; color: string; strokeWidth?: number }

/** The guide's own icons, on a grid of 24 × 24. */
export const Glyph = ({ name, size, color, strokeWidth = 1.6 }: GlyphProps) => (
  <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24" fill="none">
    <Path d={shapes[name]} stroke={color} strokeWidth={strokeWidth} strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
)
