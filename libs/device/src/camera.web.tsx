import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import type { CameraProps, CodeKind, Photo } from './camera'
import { openCodeReader } from './codeReader'
import { delay } from './delay'

export type { CodeKind, Photo }

const facingModes = { front: 'user', back: 'environment' }

export function Camera({ facing, codes, onCode, onFail, ref }: CameraProps) {
  const video = useRef<HTMLVideoElement>(null)
  const [isMirror, setMirror] = useState(false)
  const fail = useEffectEvent(onFail)
  const reportCode = useEffectEvent((text: string) => onCode?.(text))

  useEffect(() => {
    let isCancelled = false
    let stream: MediaStream | undefined
    const close = () => stream?.getTracks().forEach((track) => void track.stop())

    async function open() {
      const constraints = { facingMode: facingModes[facing], width: { ideal: 1280 }, height: { ideal: 720 } }
      stream = await navigator.mediaDevices.getUserMedia({ video: constraints })
      // the guest may have left while the camera was starting: switch it off again
      if (isCancelled || !video.current) return close()
      video.current.srcObject = stream
      // a computer's camera faces the guest whatever was requested, and reports no facing mode
      setMirror(stream.getVideoTracks()[0]?.getSettings().facingMode !== 'environment')
    }
    open().catch(() => isCancelled || fail())

    return () => {
      isCancelled = true
      close()
    }
  }, [facing])

  const isScanning = Boolean(onCode)
  useEffect(() => {
    if (!codes || !isScanning) return
    let isCancelled = false

    async function scan(kinds: CodeKind[]) {
      const reader = await openCodeReader(kinds)
      while (!isCancelled) {
        // the video has no size before its first frame
        const found = video.current?.videoWidth ? await reader.detect(video.current).catch(() => []) : []
        for (const { rawValue } of found) if (!isCancelled) reportCode(rawValue)
        await delay(200)
      }
    }
    scan(codes).catch(() => isCancelled || fail())

    return () => {
      isCancelled = true
    }
  }, [codes, isScanning])

  useImperativeHandle(ref, () => ({
    async takePhoto(quality) {
      const element = video.current
      if (!element) throw new Error('The camera is no longer mounted')
      // the first frame is black
      if (!element.currentTime) await new Promise((resolve) => element.addEventListener('timeupdate', resolve, { once: true }))
      const { videoWidth: width, videoHeight: height } = element
      const canvas = Object.assign(document.createElement('canvas'), { width, height })
      canvas.getContext('2d')?.drawImage(element, 0, 0)
      return { uri: canvas.toDataURL('image/jpeg', quality), width, height }
    },
  }))

  return (
    <video
      ref={video}
      autoPlay
      muted
      playsInline
      style={{
        position: 'absolute',
        inset: 0,
        width: '100%',
        height: '100%',
        objectFit: 'cover',
        transform: isMirror ? 'scaleX(-1)' : undefined,
      }}
    />
  )
}
