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
  const tell = useEffectEvent((text: string) => onCode?.(text))

  useEffect(() => {
    let isOver = false
    let stream: MediaStream | undefined
    const close = () => stream?.getTracks().forEach((track) => void track.stop())

    async function open() {
      const wanted = { facingMode: facingModes[facing], width: { ideal: 1280 }, height: { ideal: 720 } }
      stream = await navigator.mediaDevices.getUserMedia({ video: wanted })
      // the guest may have left while the camera was starting: switch it off again
      if (isOver || !video.current) return close()
      video.current.srcObject = stream
      // a computer's camera faces the guest whatever was requested, and reports no facing mode
      setMirror(stream.getVideoTracks()[0]?.getSettings().facingMode !== 'environment')
    }
    open().catch(() => isOver || fail())

    return () => {
      isOver = true
      close()
    }
  }, [facing])

  const isSearching = Boolean(onCode)
  useEffect(() => {
    if (!codes || !isSearching) return
    let isOver = false

    async function search(kinds: CodeKind[]) {
      const reader = await openCodeReader(kinds)
      while (!isOver) {
        // the video has no size before its first frame
        const found = video.current?.videoWidth ? await reader.detect(video.current).catch(() => []) : []
        for (const { rawValue } of found) if (!isOver) tell(rawValue)
        await delay(200)
      }
    }
    search(codes).catch(() => isOver || fail())

    return () => {
      isOver = true
    }
  }, [codes, isSearching])

  useImperativeHandle(ref, () => ({
    async takePhoto(quality) {
      const shown = video.current
      if (!shown) throw new Error('The camera is no longer mounted')
      // the first frame is black
      if (!shown.currentTime) await new Promise((seen) => shown.addEventListener('timeupdate', seen, { once: true }))
      const { videoWidth: width, videoHeight: height } = shown
      const canvas = Object.assign(document.createElement('canvas'), { width, height })
      canvas.getContext('2d')?.drawImage(shown, 0, 0)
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
