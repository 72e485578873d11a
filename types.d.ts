/// <reference types="nativewind/types" />
declare module '*.css'
declare module '*.svg' {
  const image: { uri: string; width: number; height: number }
  export default image
}
declare module '*.ttf' {
  const url: string
  export default url
}
declare module '*.png' {
  const image: import('react-native').ImageRequireSource
  export default image
}
declare module '*.webp' {
  const image: import('react-native').ImageRequireSource
  export default image
}
