/*
 * Stacks the loading, empty, offline and error states in one section, with literal texts in place
 * of the app's own.
 */
import { body1, body2, h4Semibold } from '@core/brand/typeScale'
import { EmptyState } from '@core/ui/EmptyState'
import { InlineError } from '@core/ui/InlineError'
import { LoadingState } from '@core/ui/LoadingState'
import { OfflineState } from '@core/ui/OfflineState'
import { CalendarHeart } from 'phosphor-react-native/src/icons/CalendarHeart'
import { View } from 'react-native'
import { Section } from './Section'

/**
 * Builds the text props that all four states take. The class name carries both type style and
 * colour, so each caller picks them together.
 */
const textProps = (text: string, brandClassName: string) => ({ component: 'Gallery', element: 'text', text, brandClassName })

/**
 * The fixed heights give the first two states room to fill, as the surrounding scroll view takes
 * its height from its content. The negative margins cancel the page's padding, so these states
 * span the full width.
 */
export const States = () => (
  <Section title="States">
    <View className="-mx-4 h-[400px]">
      <LoadingState text={textProps('Loading Tip Board', `${body1} text-textPrimary`)} />
    </View>
    <View className="-mx-4 h-[560px]">
      <EmptyState
        icon={CalendarHeart}
        title={textProps('Your plan is empty', `${h4Semibold} text-textPrimary`)}
        text={textProps('Browse points of interest and events to add to your plan', `${body1} text-textSecondary`)}
        button={{ labelId: 'PlanStartBrowsing', onPress: () => {} }}
      />
    </View>
    <OfflineState text={textProps('Information not available at the moment.', `${body2} text-textPrimary`)} />
    <InlineError text={textProps("We couldn't save your account details. Check the information and try again.", `${body2} text-error`)} />
  </Section>
)
