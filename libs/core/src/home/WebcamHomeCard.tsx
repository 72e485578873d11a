import { lazyWebcams } from '@core/info/webcams/lazyWebcams'
import { navigateToPoiDetail } from '@core/points/navigation'
import { selectPois, selectWebcamPois } from '@core/points/poi'
import type { WebcamPoi } from '@core/points/webcams'
import { selectCanLoadInitialContent } from '@core/state/session/auth'
import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { HomeCardRow } from '@core/ui/HomeCardRow'
import { useHomeCardColours } from '@core/ui/useHomeCardColours'
import { ZuText } from '@core/ui/ZuText'
import { fetchVenueMapAsync, selectVenueMapOverlay } from '@core/venues/venue'
import { selectWebcamTheme } from '@core/venues/venueDetails'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { MAX_HOME_WEBCAMS, selectHomeWebcams } from './homeWebcams'
import { WebcamItem } from './WebcamItem'

type WebcamHomeCardProps = {
  testID?: string
  isDark?: boolean
  backgroundColour?: string
  colours?: { colourCard: string; colourLink: string; colourAccent: string }
}

const PlayerModal = lazyWebcams('PlayerModal')

/** Up to six of the venue's webcams. Each opens in a modal over the home screen. */
export function WebcamHomeCard({ testID, isDark = false, backgroundColour, colours }: WebcamHomeCardProps) {
  const navigation = useNavigation()
  const { isConnected } = useInternetAvailability()
  const hasLoadedPois = useAppSelector(selectPois) !== null
  const webcams = useAppSelector(selectHomeWebcams)
  const pois = useAppSelector(selectWebcamPois)
  const [openPoi, setOpenPoi] = useState<WebcamPoi>()
  const { surface, tint, accent } = useHomeCardColours(isDark, { ...colours, ...(backgroundColour && { colourCard: backgroundColour }) })

  if (!webcams.length) {
    if (!isConnected || !hasLoadedPois) return null
    return (
      <View testID={testID} className="p-4" style={{ backgroundColor: surface }}>
        <ZuText component={isDark ? 'WebcamsDark' : 'Webcams'} element="errorText" textId="WebcamsCurrentlyUnavailable" on={surface} />
      </View>
    )
  }
  return (
    <>
      <HomeCardRow
        testID={testID}
        textId="Webcams"
        isDark={isDark}
        background={surface}
        tint={tint}
        accent={accent}
        items={webcams}
        keyOf={({ id }) => id}
        render={(webcam) => <WebcamItem webcam={webcam} isDark={isDark} surface={surface} />}
        onPress={({ id }) => setOpenPoi(pois.find((poi) => poi.id === id))}
        onPressAll={webcams.length === MAX_HOME_WEBCAMS ? () => navigation.navigate('WebcamsScreen') : undefined}
      />
      <OpenWebcam poi={openPoi} onClose={() => setOpenPoi(undefined)} />
    </>
  )
}

function OpenWebcam({ poi, onClose }: { poi?: WebcamPoi; onClose: () => void }) {
  const dispatch = useAppDispatcher()
  const { headerBg, headerText, cardBg } = useAppSelector(selectWebcamTheme)
  const overlay = useAppSelector(selectVenueMapOverlay)
  const hasSession = useAppSelector(selectCanLoadInitialContent)
  // keeps showing the webcam while the modal closes
  const [shownPoi, setShownPoi] = useState(poi)
  if (poi && poi !== shownPoi) setShownPoi(poi)

  useEffect(() => {
    if (hasSession && !overlay) dispatch(fetchVenueMapAsync())
  }, [dispatch, hasSession, overlay])

  return (
    <PlayerModal
      visible={Boolean(poi)}
      poi={shownPoi}
      onClose={onClose}
      headerBgColor={headerBg}
      headerTextColor={headerText}
      bgColor={cardBg}
      venueOverlay={overlay}
      onOpenInMap={(id) => {
        onClose()
        navigateToPoiDetail(id)
      }}
    />
  )
}
