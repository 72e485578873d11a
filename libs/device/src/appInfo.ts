import * as Application from 'expo-application'
import * as Device from 'expo-device'

export type AppInfo = {
  name: string | null
  version: string | null
  build: string | null
  model: string | null
  system: string | null
  systemVersion: string | null
}

export function appInfo(): AppInfo {
  return {
    name: Application.applicationName,
    version: Application.nativeApplicationVersion,
    build: Application.nativeBuildVersion,
    model: Device.modelName,
    system: Device.osName,
    systemVersion: Device.osVersion,
  }
}
