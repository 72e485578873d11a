import type { WebcamPoi } from '@core/points/webcams'

export const titleOf = ({ label, name }: Pick<WebcamPoi, 'label' | 'name'>) => label || name || 'Webcam'
