import { Text, View } from 'react-native'

type LimitedPaginatedDotsProps = {
  count: number
  /** zero-based */
  current: number
  colour: string
  inactiveColour?: string
  /** with more pages than this, only those around the current one have a dot */
  maxDots?: number
  size?: number
  /** width of the current dot, which may be longer than the others */
  currentWidth?: number
  /** such as "Page 2 of 5"; without it, screen readers skip the dots */
  label?: string
}

/** Indexes of the pages that have a dot. */
function visiblePages(current: number, count: number, maxDots: number): number[] {
  const half = Math.floor(maxDots / 2)
  const range = (first: number, length: number) => Array.from({ length }, (_, index) => first + index)
  if (count <= maxDots) return range(0, count)
  if (current <= half) return range(0, maxDots)
  if (current >= count - half) return range(count - maxDots, maxDots)
  // one more than an even `maxDots`, so that the current page is in the middle
  return range(current - half, 2 * half + 1)
}

/** Dots that show which page is the current one. Renders nothing for a single page. */
export function LimitedPaginatedDots({
  count,
  current,
  colour,
  inactiveColour = '#D1D5DB',
  maxDots = 10,
  size = 8,
  currentWidth = size,
  label,
}: LimitedPaginatedDotsProps) {
  if (count < 2) return null
  const pages = visiblePages(current, count, maxDots)
  return (
    <View
      accessible={Boolean(label)}
      accessibilityRole={label ? 'image' : undefined}
      accessibilityLabel={label}
      aria-hidden={!label}
      style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 }}
    >
      {pages[0] !== 0 && <MorePages sign="‹" />}
      {pages.map((page) => (
        <View
          key={page}
          style={{
            width: page === current ? currentWidth : size,
            height: size,
            borderRadius: size / 2,
            backgroundColor: page === current ? colour : inactiveColour,
          }}
        />
      ))}
      {pages.at(-1) !== count - 1 && <MorePages sign="›" />}
    </View>
  )
}

const MorePages = ({ sign }: { sign: string }) => <Text style={{ color: '#6B7280', fontSize: 16, lineHeight: 16 }}>{sign}</Text>
