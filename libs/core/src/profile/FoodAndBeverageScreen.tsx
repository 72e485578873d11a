import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'

/** A placeholder: food cannot be ordered yet. */
export const FoodAndBeverageScreen = () => (
  <View className="flex-1 items-center gap-2 bg-canvas pt-[240px]">
    <ZuText component="FnB" element="titleText" textId="ComingSoon" />
    <View className="w-[260px]">
      <ZuText component="FnB" element="descriptionText" textId="ComingSoonDescription" numberOfLines={2} />
    </View>
  </View>
)
