import type { IconComponent } from '@core/brand/Icons'
import { noFallback, useBlob, useBlobImageFile } from '@core/state/content/useBlob'
import { readText } from '@device/files'
import { Image, type ImageSource } from 'expo-image'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { SvgXml } from 'react-native-svg'

type IconProps = { url?: string; colour?: string; fallback: IconComponent }

const size = { width: 24, height: 24 }

/** Replaces all fill and stroke colours of an SVG with `currentColor`, except "none" and "transparent". */
const withCurrentColour = (svg: string) =>
  svg
    .replace(/\b(fill|stroke)(="|:\s*)(?!\s*(?:none|transparent))[^";}]*/g, '$1$2currentColor')
    // inserted as the first attribute, so that a `fill` of the SVG itself takes precedence
    .replace('<svg', '<svg fill="currentColor"')

/** An icon from the platform, in a single colour. */
export function VenueHoursIcon(props: IconProps) {
  const Icon = props.url && /\.svg/i.test(props.url) ? VectorIcon : BitmapIcon
  return (
    <View aria-hidden style={size}>
      <Icon key={props.url} {...props} />
    </View>
  )
}

function VectorIcon({ url, colour, fallback: Fallback }: IconProps) {
  const { fileName } = useBlob(url)
  const [wasDownloaded] = useState(Boolean(fileName))
  const [svg, setSvg] = useState<string | null>()
  useEffect(() => {
    if (!fileName) return
    let isCurrent = true
    readText(fileName)
      .catch(() => null)
      .then((text) => isCurrent && setSvg(text))
    return () => {
      isCurrent = false
    }
  }, [fileName])

  const placeholder = <Fallback {...size} color={colour} />
  if (svg) return <SvgXml xml={withCurrentColour(svg)} {...size} color={colour} fallback={placeholder} />
  // if the file is already downloaded, show nothing until it is read, so that the fallback icon does not flash
  return wasDownloaded && svg === undefined ? null : placeholder
}

function BitmapIcon({ url, colour, fallback: Fallback }: IconProps) {
  const file = useBlobImageFile(url, noFallback) as ImageSource | undefined
  if (!file) return <Fallback {...size} color={colour} />
  return <Image source={file} tintColor={colour} contentFit="contain" style={size} />
}
