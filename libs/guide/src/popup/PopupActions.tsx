/*
 * Turns the queue actions and the calls to action of a place into one column of buttons. Queue
 * actions go to the host through their callback and are shown only if the host passes it. A call
 * to action goes to the host too if it listens, and otherwise its URL is opened outside the app.
 * If no button or loading row is left, nothing is rendered.
 */
import { openExternal } from '@device/external'
import { Platform, StyleSheet, View } from 'react-native'
import { ActionButton, ActionLoading } from '../look/ActionButton'
import type { PoiTextStyles } from '../look/PoiTextStyles'
import type { TipboardCta, TipboardPoi } from '../records/TipboardPoi'
import type { PoiPopupProps } from './PoiPopupProps'

type PopupActionsProps = Pick<PoiPopupProps, 'colours' | 'onCtaPress' | 'onTandriCta'> & { poi: TipboardPoi; text: PoiTextStyles }

/**
 * An empty string counts as missing here, so the next field is tried.
 */
const urlOf = ({ link, url, appNav }: TipboardCta) => link || url || appNav

async function openCta(cta: TipboardCta) {
  const url = urlOf(cta)
  // A call to action with a label but no URL still gets a button, so a press can end here.
  if (!url) return console.warn('[PoiPopup] CTA has no URL:', cta)
  console.log('[PoiPopup] Opening URL on', Platform.OS, url)
  if (!(await openExternal(url))) console.error('[PoiPopup]', `Failed to open ${url}`)
}

/** The action buttons of a place. Those of the virtual queue come first, and the first button is the main one unless it is disabled. */
export function PopupActions({ poi, colours, text, onCtaPress, onTandriCta }: PopupActionsProps) {
  // Without the callback, the loading row is left out as well, since no queue buttons could follow
  // it.
  const isLoading = Boolean(onTandriCta && poi.tandri?.actionsLoading)
  const tandriActions = (onTandriCta && poi.tandri?.actions) ?? []
  // An action with neither title nor text has nothing to show on a button and is dropped.
  const actions = (isLoading ? [] : tandriActions).flatMap((action) => {
    const label = action.title || action.text
    return label ? [{ action, label }] : []
  })
  const ctas = (poi.callsToAction ?? []).filter((cta) => cta.label || urlOf(cta))
  // An empty block would still take up a gap in the popup's column, so null is returned instead.
  if (!isLoading && !actions.length && !ctas.length) return null

  function press(cta: TipboardCta) {
    console.log('[PoiPopup] CTA pressed:', { label: cta.label, targetUrl: urlOf(cta), cta, hasCallback: Boolean(onCtaPress) })
    if (onCtaPress) onCtaPress(cta, poi)
    else openCta(cta)
  }

  // At most one button is the main one. If the first of two queue actions is disabled, none is:
  // the second has index 1, and the calls to action are ruled out because there are queue actions.
  return (
    <View style={styles.buttons}>
      {isLoading && <ActionLoading label="Loading queue actions" colours={colours} />}
      {actions.map(({ action, label }, index) => (
        <ActionButton
          key={action.key ?? label}
          label={label}
          isMain={index === 0 && !action.disabled}
          disabled={action.disabled}
          colours={colours}
          text={text}
          onPress={() => onTandriCta?.(action, poi)}
        />
      ))}
      {ctas.map((cta, index) => (
        <ActionButton
          key={`${cta.label}-${urlOf(cta)}`}
          label={cta.label || 'Learn more'}
          isMain={index === 0 && !isLoading && !actions.length}
          colours={colours}
          text={text}
          onPress={() => press(cta)}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ buttons: { gap: 8, paddingHorizontal: 16 } })
