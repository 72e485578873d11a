import { useZuComponents } from '@core/brand/components'
import { getTranslation } from '@core/brand/defaultLocales'
import { useResolveText } from '@core/brand/texts'
import { type LookProps, useLook } from '@core/brand/useLook'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { Sheet } from '@widgets/Sheet'
import { ScrollView, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTicketsAndVouchersContext } from './TicketsAndVouchersContext'
import {
  walletParkFilterChipColours,
  walletParkFilterChipVariants,
  walletParkFilterSheetColours,
  walletParkFilterSheetVariants,
} from './walletLooks'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    WalletParkFilterSheet: LookProps<typeof walletParkFilterSheetColours, typeof walletParkFilterSheetVariants>
    WalletParkFilterChip: WalletParkFilterChipProps
  }
}

/** Selects the parks whose tickets the wallet shows. Each press applies immediately. */
export function WalletParkFilterSheet(look: LookProps<typeof walletParkFilterSheetColours, typeof walletParkFilterSheetVariants>) {
  const { colours, classes } = useLook(look, walletParkFilterSheetColours, walletParkFilterSheetVariants)
  const { sheetVisible, closeParkFilterSheet, sites, selectedSites, toggleSite, clearSites } = useTicketsAndVouchersContext()
  const Chip = useZuComponents('WalletParkFilterChip')
  const title = useResolveText()('FilterByPark')
  const { bottom } = useSafeAreaInsets()
  const { height } = useWindowDimensions()
  return (
    <Sheet
      visible={sheetVisible}
      onClose={closeParkFilterSheet}
      label={title}
      closeLabel="Close"
      colour={colours.sheetBackground ?? '#FFFFFF'}
      cornerRadius={20}
      handleStyle={{ backgroundColor: colours.handleBar }}
      style={{ maxHeight: 0.8 * height, paddingBottom: bottom + 12 }}
    >
      <View className={classes.sheet()}>
        <ZuText component="WalletParkFilterSheet" element="sectionLabel" textId="FilterByPark" on={colours.sheetBackground} />
        {sites.length ? (
          <ScrollView className={classes.chipScroll()} contentContainerClassName={classes.chipRow()} style={{ flexGrow: 0 }}>
            {Chip && <Chip label={getTranslation('AllParks') ?? ''} selected={!selectedSites.length} onPress={clearSites} />}
            {Chip &&
              sites.map(({ id, name }) => (
                <Chip key={id} label={name} selected={selectedSites.includes(id)} onPress={() => toggleSite(id)} />
              ))}
          </ScrollView>
        ) : (
          <View className={classes.emptyText()}>
            <ZuText component="WalletParkFilterSheet" element="emptyText" textId="NoParkRestrictions" on={colours.sheetBackground} />
          </View>
        )}
        <PressableScale
          accessibilityRole="button"
          onPress={closeParkFilterSheet}
          className={classes.doneButton()}
          style={{ backgroundColor: colours.doneButtonBackground }}
        >
          <ZuText component="WalletParkFilterSheet" element="doneButton" textId="Done" on={colours.doneButtonBackground} />
        </PressableScale>
      </View>
    </Sheet>
  )
}

type WalletParkFilterChipProps = LookProps<typeof walletParkFilterChipColours, typeof walletParkFilterChipVariants> & {
  label: string
  selected: boolean
  onPress: () => void
}

export function WalletParkFilterChip({ label, selected, onPress, ...look }: WalletParkFilterChipProps) {
  const { colours, classes } = useLook(look, walletParkFilterChipColours, walletParkFilterChipVariants)
  const surface = selected ? colours.activeBackground : colours.inactiveBackground
  return (
    <PressableScale
      accessibilityRole="button"
      aria-selected={selected}
      onPress={onPress}
      className={classes.chip()}
      style={{ backgroundColor: surface }}
    >
      <ZuText component="WalletParkFilterChip" element={selected ? 'chipActive' : 'chipInactive'} text={label} on={surface} />
    </PressableScale>
  )
}
