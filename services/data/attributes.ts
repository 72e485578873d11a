import { contentImages } from './contentImages'
import { type Facts, factIcons } from './parks/park'

export const attributes = (facts: Facts) =>
  Object.entries(facts)
    .filter(([, value]) => value)
    .map(([label, value]) => {
      const icons = contentImages('ICON', `icons/${factIcons[label as keyof Facts]}`)
      // the app reads `images` for places and events, and `icons` for cameras
      return { label, value: [{ label: value }], images: icons, icons }
    })
