import type { PinMapProps } from './pinMap'

export type { PinMapProps }

const addressOf = (drawing: PinMapProps['drawing']) => (typeof drawing === 'object' && 'uri' in drawing ? drawing.uri : undefined)

/** The pin stands on the drawing of a parking ground, over its car: a browser has no satellite picture. */
export function PinMap({ colour = '#DC2626', testID, label, onPress, drawing }: PinMapProps) {
  return (
    <div style={{ position: 'absolute', inset: 0, overflow: 'hidden' }}>
      <div style={{ position: 'absolute', top: 0, left: '50%', height: '100%', minWidth: '100%', aspectRatio: 1, translate: '-54% 0' }}>
        <img src={addressOf(drawing)} alt="" style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
        <button
          type="button"
          data-testid={testID}
          aria-label={label}
          disabled={!onPress}
          onClick={onPress}
          style={{ position: 'absolute', left: '54%', top: '50%', padding: 8, border: 0, background: 'none', translate: '-50% -100%' }}
        >
          <svg width="44" height="56" viewBox="0 0 44 56" aria-hidden="true" style={{ display: 'block' }}>
            <path d="M22 54C10 40 3 31 3 21a19 19 0 0 1 38 0c0 10-7 19-19 33z" fill={colour} stroke="#fff" strokeWidth="3" />
            <circle cx="22" cy="21" r="7" fill="#fff" />
          </svg>
        </button>
      </div>
    </div>
  )
}
