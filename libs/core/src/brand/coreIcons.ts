// Icons of the core's tabs, and those for customers' screens. They are in one file, so that loading the first icon loads all.
export { BagIcon } from 'phosphor-react-native/src/icons/Bag'
export { HouseIcon } from 'phosphor-react-native/src/icons/House'
export { InfoIcon } from 'phosphor-react-native/src/icons/Info'
export { MapTrifoldIcon } from 'phosphor-react-native/src/icons/MapTrifold'
export { MountainsIcon } from 'phosphor-react-native/src/icons/Mountains'
export { PathIcon } from 'phosphor-react-native/src/icons/Path'
export { TrophyIcon } from 'phosphor-react-native/src/icons/Trophy'
export { UserIcon } from 'phosphor-react-native/src/icons/User'
