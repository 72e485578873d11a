import { contentImages } from './contentImages'
import { type Facts, factIcons } from './parks/park'

export const attributes = (facts: Facts) =>
  Object.entries(facts)
    .filter(([, value]) => value)
    .map(([label, value]) => {
      const icons = contentImages('ICON', `icons/${factIcons[label as keyof Facts]}`)
      // places and cameras use different keys for the same icons
      return { label, value: [{ label: value }], images: icons, icons }
    })
