/// <reference types="nativewind/types" />
declare module '*.css'
declare module '*.svg' {
  const picture: { uri: string; width: number; height: number }
  export default picture
}
declare module '*.ttf' {
  const address: string
  export default address
}
declare module '*.png' {
  const picture: import('react-native').ImageRequireSource
  export default picture
}
declare module '*.webp' {
  const picture: import('react-native').ImageRequireSource
  export default picture
}
