import { body1, button, h4Semibold } from '@core/brand/typeScale'
import { EmptyState } from '@core/ui/EmptyState'
import { ZuText } from '@core/ui/ZuText'
import { Notice } from '@widgets/Notice'
import { PressableScale } from '@widgets/PressableScale'
import { WifiSlashIcon } from 'phosphor-react-native/src/icons/WifiSlash'
import { StyleSheet } from 'react-native'

const textProps = (element: string, brandClassName: string) => ({ component: 'ZuWebview', element, brandClassName })

const title = "This page didn't load"

/** Covers a web page that failed to load. Pass `onClose` if the screen has no other way back than the page itself. */
export const FailedPage = ({ onRetry, onClose }: { onRetry: () => void; onClose?: () => void }) => (
  <Notice announcement={title} className="bg-canvas" style={StyleSheet.absoluteFill}>
    <EmptyState
      icon={WifiSlashIcon}
      title={{ ...textProps('failedTitle', `${h4Semibold} text-textPrimary`), text: title }}
      text={{ ...textProps('failedText', `${body1} text-textSecondary`), text: 'Check your connection.' }}
      button={{ labelId: 'TryAgain', onPress: onRetry }}
    />
    {onClose && (
      <PressableScale accessibilityRole="button" className="absolute bottom-12 h-12 self-center justify-center px-6" onPress={onClose}>
        <ZuText {...textProps('closeButton', `${button} text-textPrimary`)} textId="Close" />
      </PressableScale>
    )}
  </Notice>
)
