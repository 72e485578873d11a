// Icons of the venues' menus. They share a file, so that all of them load together when the first is rendered.
export { BagIcon } from 'phosphor-react-native/src/icons/Bag'
export { CalendarDotsIcon } from 'phosphor-react-native/src/icons/CalendarDots'
export { CalendarHeartIcon } from 'phosphor-react-native/src/icons/CalendarHeart'
export { CubeFocusIcon } from 'phosphor-react-native/src/icons/CubeFocus'
export { DotsThreeIcon } from 'phosphor-react-native/src/icons/DotsThree'
export { FilePdfIcon } from 'phosphor-react-native/src/icons/FilePdf'
export { MapPinAreaIcon } from 'phosphor-react-native/src/icons/MapPinArea'
export { SignpostIcon } from 'phosphor-react-native/src/icons/Signpost'
