import { useEffect, useEffectEvent, useImperativeHandle } from 'react'
import { View } from 'react-native'
import type { CameraProps, CodeKind, Photo } from '../src/camera'
import { phone } from './phone'

export type { CodeKind, Photo }

export function Camera({ codes, onCode, onFail, ref }: CameraProps) {
  const see = useEffectEvent((text: string) => codes && onCode?.(text))
  const fail = useEffectEvent(onFail)
  useEffect(() => {
    if (phone.cameraFails) fail()
    const ends = [phone.codeSeen.add(see), phone.cameraFailed.add(fail)]
    return () => {
      for (const end of ends) end()
    }
  }, [])

  const isSearching = Boolean(onCode)
  // biome-ignore lint/correctness/useExhaustiveDependencies: Android's camera restarts when scanning begins or ends
  useEffect(() => {
    phone.cameraStarts += 1
  }, [isSearching])

  useImperativeHandle(ref, () => ({ takePhoto: async () => phone.nextPhoto }))
  return <View testID="camera" />
}
