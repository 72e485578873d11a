import { lazyComponent, PlayedOnFocus } from '@core/index'
import { type SvgHeaderProps, VIEW_BOX_WIDTH } from './headerStrip'
import { StripCopy } from './StripCopy'

/** Size in the animation's own units. */
export const stripSize = { width: 1206, height: 102 }

/** An animated header strip, which plays once each time the home screen gets focus. The animation and its player load on first render. */
export function animatedHeader(load: () => Promise<object>) {
  const svgHeaderHeight = (VIEW_BOX_WIDTH * stripSize.height) / stripSize.width
  const Animation = lazyComponent(async () => {
    const document = await load()
    return () => <PlayedOnFocus document={document} />
  })
  // biome-ignore lint/correctness/noComponentHookFactories: called when a brand's header module loads, not during a render
  const SvgHeader = ({ opacity }: SvgHeaderProps) => (
    <StripCopy height={svgHeaderHeight} opacity={opacity}>
      <Animation />
    </StripCopy>
  )
  return { SvgHeader, svgHeaderHeight, VIEW_BOX_WIDTH }
}
