import { useEffect, useImperativeHandle, useLayoutEffect } from 'react'
import { View } from 'react-native'
import type { PageProps } from '../src/page'
import { phone } from './phone'

export type { PageProps }

export const canControlCrossOriginPages: boolean = true

export function Page(props: PageProps) {
  const { source, ref } = props
  const url = 'uri' in source ? source.uri : (source.baseUrl ?? 'about:blank')
  useLayoutEffect(() => phone.page.setProps(props))
  useEffect(() => {
    // like iOS, also calls `shouldNavigate` for the first page
    const isLoading = true
    phone.page.goTo(url, isLoading)
  }, [url])
  useLayoutEffect(() => () => phone.page.setProps(null), [])
  useImperativeHandle(ref, () => ({ run: (script) => void phone.page.scripts.push(script) }))
  return <View testID="page" />
}
