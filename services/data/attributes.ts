import { contentImages } from './contentImages'
import { type Facts, factIcons } from './parks/park'

export const attributes = (facts: Facts) =>
  Object.entries(facts)
    .filter(([, value]) => value)
    .map(([label, value]) => {
      const icons = contentImages('ICON', `icons/${factIcons[label as keyof Facts]}`)
      // places and cameras know them by other names
      return { label, value: [{ label: value }], images: icons, icons }
    })
