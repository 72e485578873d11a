import { button } from '@core/brand/typeScale'
import { navigateToPlanMode } from '@core/points/navigation'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'

export const GoToPlanButton = ({ surface }: { surface: string }) => (
  <PressableScale
    testID="event-detail-plan-button-surface"
    accessibilityRole="button"
    onPress={navigateToPlanMode}
    className="min-h-12 w-full items-center justify-center rounded-full px-4 py-3"
    style={{ backgroundColor: surface }}
  >
    <ZuText
      testID="event-detail-plan-button-label"
      component="Events"
      element="planButton"
      text="Go to My Plan"
      brandClassName={`${button} text-canvas`}
      on={surface}
    />
  </PressableScale>
)
