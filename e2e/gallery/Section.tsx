/*
 * Puts a small heading in the secondary text colour above its children, with even gaps between
 * them.
 */
import { overline } from '@core/brand/typeScale'
import type { PropsWithChildren } from 'react'
import { Text, View } from 'react-native'

export const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View className="gap-3">
    <Text className={`${overline} text-textSecondary`}>{title}</Text>
    {children}
  </View>
)
