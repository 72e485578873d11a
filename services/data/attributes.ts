import { contentImages } from './contentImages'
import { type Facts, factIcons } from './parks/park'

export const attributes = (facts: Facts) =>
  Object.entries(facts)
    .filter(([, value]) => value)
    .map(([label, value]) => ({
      label,
      value: [{ label: value }],
      images: contentImages('ICON', `icons/${factIcons[label as keyof Facts]}`),
    }))
