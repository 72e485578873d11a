import type { PlainImageProps } from './PlainImage'

const svg = 'http://www.w3.org/2000/svg'

/** An SVG filter that gives an icon a colour. All icons with this colour share it, because each row may have four. */
function tintFilter(colour: string): string {
  const id = `tint-${colour.replace(/\W/g, '')}`
  if (!document.getElementById(id)) {
    const make = (name: string, attributes: Record<string, string>, ...children: Element[]) => {
      const element = document.createElementNS(svg, name)
      for (const [attribute, value] of Object.entries(attributes)) element.setAttribute(attribute, value)
      element.append(...children)
      return element
    }
    const flood = make('feFlood', { 'flood-color': colour })
    const cut = make('feComposite', { operator: 'in', in2: 'SourceAlpha' })
    const size = { width: '0', height: '0', 'aria-hidden': 'true', style: 'position: absolute' }
    document.body.append(make('svg', size, make('filter', { id, 'color-interpolation-filters': 'sRGB' }, flood, cut)))
  }
  return `url(#${id})`
}

/** A plain `<img>`, which is fast enough for quick scrolling. */
export const PlainImage = ({ uri, fit, tintColor, onLoad, onError }: PlainImageProps) => (
  <img
    src={uri}
    alt=""
    draggable={false}
    onLoad={onLoad}
    onError={({ currentTarget }) => {
      // hides the browser's icon for a broken image until the next attempt
      currentTarget.hidden = true
      onError()
    }}
    style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit, filter: tintColor && tintFilter(tintColor) }}
  />
)
