/*
 * Draws samples of what a brand can change: the hero image with its strip and logo, the head of
 * the profile, the menu and tab bar, and a venue's row. Each part reads the current brand through
 * hooks, so the providers around the page decide what appears; the brand id passed in serves only
 * to find the venue for the row. Components that a brand may lack are checked before they are
 * rendered.
 */
import { useZuBrand } from '@core/brand/brand'
import { type ColourKey, processColour } from '@core/brand/colours'
import { useZuComponents } from '@core/brand/components'
import { useZuActivePalette } from '@core/brand/palettes'
import type { TabBarEntry } from '@core/brand/tabBarConfig'
import { ZuText } from '@core/ui/ZuText'
import type { ComponentType } from 'react'
import { Image, type ImageSourcePropType, Text, View } from 'react-native'
import { venuePackages } from '../../src/venuePackages'

/**
 * The shape that the profile head expects in the brand's overrides. It is applied by a cast, so
 * nothing checks it at run time.
 */
type Profile = { profileHeroDefault: ImageSourcePropType; profileTiles: { title: string; colour: ColourKey; textColour?: ColourKey }[] }

function Hero() {
  // The empty defaults allow a brand without a carousel or component colours to be destructured.
  const { heroCarousel = {}, componentColours = {} } = useZuBrand()
  const HomeScreenLogo = useZuComponents('HomeScreenLogo')
  // The cast drops the possibility of undefined, and the strip is rendered without a check, so
  // each brand shown here has to supply it.
  const Strip = heroCarousel.SvgHeader as ComponentType
  // The strip lies over the square image, raised from its lower edge by the brand's offset. The
  // offset is converted to a number, so "12" and 12 both give 12, and a missing one gives 0.
  return (
    <View>
      <View className="aspect-square overflow-hidden">
        <Image source={heroCarousel.defaultBackgroundImage} className="h-full w-full" />
        <View className="absolute left-0" style={{ bottom: Number(heroCarousel.svgBottomOffset ?? 0) }}>
          <Strip />
        </View>
      </View>
      <View style={{ backgroundColor: componentColours.colourBackground }}>{HomeScreenLogo && <HomeScreenLogo />}</View>
    </View>
  )
}

function ProfileHead() {
  const { overrides = {} } = useZuBrand()
  const palette = useZuActivePalette()
  const Logo = useZuComponents('HomeScreenLogoGradient')
  // Both fields are required: a brand without a profile in its overrides would throw here.
  const { profileHeroDefault, profileTiles } = overrides.profile as Profile
  // The negative margin pulls the logo and the text up over the lower part of the image. Tiles use
  // their title as key, so titles must differ within a brand; a tile without a text colour uses
  // "G6".
  return (
    <View>
      <Image source={profileHeroDefault} className="h-[240px] w-full" />
      <View className="-mt-20">
        {Logo && <Logo />}
        <View className="w-full bg-canvas px-4 pt-2">
          <ZuText component="Profile" element="topText" textId="PerfectExperience" />
        </View>
      </View>
      <View className="flex-row gap-4 p-4">
        {profileTiles.map(({ title, colour, textColour = 'G6' }) => (
          <View
            key={title}
            className="h-[100px] flex-1 items-center justify-center rounded-xl"
            style={{ backgroundColor: processColour(palette, colour) }}
          >
            <ZuText component="Profile" element="cardTitle" text={title} style={{ color: processColour(palette, textColour) }} />
          </View>
        ))}
      </View>
    </View>
  )
}

function Tabs() {
  const { tabBarConfig, componentColours = {} } = useZuBrand()
  const MenuItem = useZuComponents('OverflowMenuItem')
  const tabs = tabBarConfig as TabBarEntry[]
  // The menu collects the overflow screens of all tabs into one list; a tab without any adds
  // nothing. Only the first row is active, so that both looks can be seen when there are at least
  // two.
  return (
    <View className="gap-2 px-4">
      {MenuItem &&
        tabs
          .flatMap(({ overflowScreens = [] }) => overflowScreens)
          .map(({ name, label, Icon }, index) => <MenuItem key={name} nameId={name} label={label} Icon={Icon} isActive={index === 0} />)}
      <View className="flex-row justify-around rounded-[28px] py-3" style={{ backgroundColor: componentColours.colourNav }}>
        {tabs.map(({ screen, label, OutlinedIcon, FilledIcon }) => {
          // Home stands for the selected tab and gets the filled icon, the others the outlined
          // one. If that icon is missing, the label is still shown.
          const Icon = screen === 'Home' ? FilledIcon : OutlinedIcon
          return (
            <View key={screen} className="items-center">
              {Icon && <Icon width={26} height={26} color="#FFFFFF" />}
              <Text className="font-zu-bold text-[10px] text-white leading-[16px]">{label}</Text>
            </View>
          )
        })}
      </View>
    </View>
  )
}

/** The parts of the app that differ between parks: images, logo, and the colours of tiles, tabs and menus. */
export function Park({ brandId }: { brandId: string }) {
  const VenueRow = useZuComponents('VenueRow')
  // Takes the first venue with this brand id. If there is none, the row is left out and the rest
  // still renders.
  const venue = venuePackages.find((venuePackage) => venuePackage.venue.brandId === brandId)?.venue
  return (
    <>
      <Hero />
      <ProfileHead />
      <Tabs />
      <View className="p-4">{VenueRow && venue && <VenueRow item={venue} isSelected={false} onPress={() => {}} />}</View>
    </>
  )
}
