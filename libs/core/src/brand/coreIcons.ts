// The icons of the core's own tabs, and those that it offers. They come in one file, so that the first to be drawn brings the others along.
export { BagIcon } from 'phosphor-react-native/src/icons/Bag'
export { HouseIcon } from 'phosphor-react-native/src/icons/House'
export { InfoIcon } from 'phosphor-react-native/src/icons/Info'
export { MapTrifoldIcon } from 'phosphor-react-native/src/icons/MapTrifold'
export { MountainsIcon } from 'phosphor-react-native/src/icons/Mountains'
export { PathIcon } from 'phosphor-react-native/src/icons/Path'
export { TrophyIcon } from 'phosphor-react-native/src/icons/Trophy'
export { UserIcon } from 'phosphor-react-native/src/icons/User'
