import { Pill } from './Pill'

type CategoryPillProps = { label: string; tint?: string; fallbackBg: string; fallbackText: string; fontFamily?: string }

/** The label of a category. `tint` is the category's own colour, if any, and replaces `fallbackBg`. The text always has `fallbackText`. */
export const CategoryPill = ({ label, tint, fallbackBg, fallbackText, fontFamily }: CategoryPillProps) => (
  <Pill
    label={label}
    colour={fallbackText}
    labelStyle={{ fontFamily, fontSize: 11, letterSpacing: 0.3 }}
    style={{ backgroundColor: tint || fallbackBg, borderWidth: 1, borderColor: 'transparent' }}
  />
)
