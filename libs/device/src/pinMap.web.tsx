export { PinDrawing as PinMap } from './pinDrawing'
export type { PinMapProps } from './pinMap'
