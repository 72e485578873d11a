import { filled } from '@core/brand/Icons'
import { CalendarHeartIcon } from 'phosphor-react-native/src/icons/CalendarHeart'

/** The plan's own sign. */
export const FilledPlanIcon = filled(CalendarHeartIcon)
