import { useEffect, useEffectEvent, useImperativeHandle } from 'react'
import { View } from 'react-native'
import type { CameraProps, CodeKind, Photo } from '../src/camera'
import { phone } from './phone'

export type { CodeKind, Photo }

export function Camera({ codes, onCode, onFail, ref }: CameraProps) {
  const reportCode = useEffectEvent((text: string) => codes && onCode?.(text))
  const fail = useEffectEvent(onFail)
  useEffect(() => {
    if (phone.cameraFails) fail()
    const subscriptions = [phone.codeSeen.add(reportCode), phone.cameraFailed.add(fail)]
    return () => {
      for (const end of subscriptions) end()
    }
  }, [])

  const isScanning = Boolean(onCode)
  // biome-ignore lint/correctness/useExhaustiveDependencies: Android's camera restarts when scanning begins or ends
  useEffect(() => {
    phone.cameraStarts += 1
  }, [isScanning])

  useImperativeHandle(ref, () => ({ takePhoto: async () => phone.nextPhoto }))
  return <View testID="camera" />
}
