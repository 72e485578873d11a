import { atOpacity } from '@core/brand/colours'
import { useZuComponents } from '@core/brand/components'
import { type LookProps, useLook } from '@core/brand/useLook'
import type { GlyphName } from '@core/ui/Glyph'
import { ModalLayer } from '@widgets/ModalLayer'
import { Pressable } from '@widgets/Pressable'
import { useFade } from '@widgets/useFade'
import { useEffect, useEffectEvent, useRef } from 'react'
import { Animated, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTicketsAndVouchersContext } from './TicketsAndVouchersContext'
import { walletMenuColours, walletMenuVariants } from './walletLooks'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    WalletMenu: LookProps<typeof walletMenuColours, typeof walletMenuVariants>
  }
}

/** The menu below the header buttons: layout, sort order and park filter. */
export function WalletMenu(look: LookProps<typeof walletMenuColours, typeof walletMenuVariants>) {
  const { colours, classes } = useLook(look, walletMenuColours, walletMenuVariants)
  const { menuVisible, closeMenu, onMenuHidden } = useTicketsAndVouchersContext()
  const { isRendered, opacity } = useFade(menuVisible, { inMs: 120, outMs: 120 })
  const { top } = useSafeAreaInsets()

  const wasRendered = useRef(false)
  const notifyHidden = useEffectEvent(onMenuHidden)
  useEffect(() => {
    if (wasRendered.current && !isRendered) notifyHidden()
    wasRendered.current = isRendered
  }, [isRendered])

  if (!isRendered) return null
  const panelStyle = {
    top: top + 46,
    backgroundColor: colours.panelBackground,
    boxShadow: `0 12px 32px ${atOpacity(colours.shadow ?? '#000000', 0.24)}`,
  }
  return (
    <ModalLayer label="Wallet filters and options" isLeaving={!menuVisible} onClose={closeMenu}>
      <Animated.View style={{ flex: 1, opacity }}>
        <Pressable accessibilityRole="button" accessibilityLabel="Close menu" onPress={closeMenu} style={{ flex: 1, cursor: 'auto' }}>
          <View className="flex-1 bg-black/[0.08]" />
        </Pressable>
        <View className={classes.panel()} style={panelStyle}>
          <Choices />
        </View>
      </Animated.View>
    </ModalLayer>
  )
}

function Choices() {
  const { sectionsMode, showParkFilter, viewMode, groupBy, sortDir, parkSummary, ...wallet } = useTicketsAndVouchersContext()
  const Row = useZuComponents('WalletMenuRow')
  const Label = useZuComponents('WalletMenuSectionLabel')
  const Separator = useZuComponents('WalletMenuSeparator')

  const row = <Value,>(icon: GlyphName, label: string, value: Value, current: Value, choose: (value: Value) => void) =>
    Row && (
      <Row
        icon={icon}
        label={label}
        selected={value === current}
        onPress={() => {
          choose(value)
          wallet.closeMenu()
        }}
      />
    )

  function openParkFilter() {
    wallet.closeMenu()
    wallet.requestParkFilter()
  }

  return (
    <>
      {!sectionsMode && (
        <>
          {Label && <Label label="View" />}
          {row('list', 'ViewList', 'list', viewMode, wallet.setViewMode)}
          {row('grid-outline', 'ViewGrouped', 'grouped', viewMode, wallet.setViewMode)}
          {viewMode === 'grouped' && (
            <>
              {Separator && <Separator />}
              {Label && <Label label="GroupBy" />}
              {row('pricetag-outline', 'GroupByType', 'type', groupBy, wallet.setGroupBy)}
              {row('receipt-outline', 'GroupByOrder', 'order', groupBy, wallet.setGroupBy)}
            </>
          )}
          {Separator && <Separator />}
          {Label && <Label label="SortLabel" />}
          {row('arrow-down', 'SortNewest', 'newest', sortDir, wallet.setSortDir)}
          {row('arrow-up', 'SortOldest', 'oldest', sortDir, wallet.setSortDir)}
          {showParkFilter && Separator && <Separator />}
        </>
      )}
      {showParkFilter && Row && (
        <Row icon="location-outline" label="FilterByPark" selected={false} detail={parkSummary} onPress={openParkFilter} />
      )}
    </>
  )
}
