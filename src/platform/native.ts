import { NativeEventEmitter, NativeModules, Platform } from 'react-native'
import type { Subscription } from './listeners'
import { appCommon } from './modules/appCommon'
import { appStore } from './modules/appStore'
import { weChat } from './modules/weChat'

/** The modules that are written here, over packages. The others need a vendor's SDK: see docs/native.md. */
const writtenModules: Record<string, object> = { AppCommon: appCommon, Purchase: appStore, WeChatAPI: weChat }

/** One of the app's own native modules. A build may lack any operation, or the whole module. */
export const nativeModule = <Module>(name: string): Partial<Module> => writtenModules[name] ?? NativeModules[name] ?? {}

export function onNativeEvent<Data>(module: string, event: string, listener: (data: Data) => void): Subscription {
  // Android has one channel for all modules; on iOS each module sends only while it is listened to.
  const sender = Platform.OS === 'ios' ? NativeModules[module] : undefined
  if (Platform.OS === 'ios' && !sender) return { remove() {} }
  return new NativeEventEmitter(sender).addListener(event, (data) => listener(data as Data))
}
