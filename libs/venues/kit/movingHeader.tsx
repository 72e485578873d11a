import { lazyComponent, PlayedOnFocus } from '@core/index'
import { type SvgHeaderProps, VIEW_BOX_WIDTH } from './headerStrip'
import { StripCopy } from './StripCopy'

/** In the units of its document. */
export const strip = { width: 1206, height: 102 }

/** A header strip that stirs once whenever home comes up. Its document is loaded when it is first drawn, and so is the player. */
export function movingHeader(load: () => Promise<object>) {
  const svgHeaderHeight = (VIEW_BOX_WIDTH * strip.height) / strip.width
  const Animation = lazyComponent(async () => {
    const document = await load()
    return () => <PlayedOnFocus document={document} />
  })
  // biome-ignore lint/correctness/noComponentHookFactories: made once for each event
  const SvgHeader = ({ opacity }: SvgHeaderProps) => (
    <StripCopy height={svgHeaderHeight} opacity={opacity}>
      <Animation />
    </StripCopy>
  )
  return { SvgHeader, svgHeaderHeight, VIEW_BOX_WIDTH }
}
