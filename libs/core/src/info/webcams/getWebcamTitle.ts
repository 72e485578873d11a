import type { WebcamPoi } from '@core/points/webcams'

export const getWebcamTitle = ({ label, name }: Pick<WebcamPoi, 'label' | 'name'>) => label || name || 'Webcam'
