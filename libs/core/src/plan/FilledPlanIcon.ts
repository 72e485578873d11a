import { filled } from '@core/brand/Icons'
import { CalendarHeartIcon } from 'phosphor-react-native/src/icons/CalendarHeart'

/** The icon for plans. */
export const FilledPlanIcon = filled(CalendarHeartIcon)
