import { Worker } from 'node:worker_threads';

/** Data exchanged between the app and native code. Its shape comes from many interfaces that are not the app's own. */
// biome-ignore lint/suspicious/noExplicitAny: each native module defines its own types
export type Native = Record<string, any>;
export type Platform = 'android' | 'ios';
type Emit = (name: string, values: unknown[]) => void;

const size = { width: 390, height: 844, scale: 3, fontScale: 1 };
export const safeArea = {
  frame: { x: 0, y: 0, width: size.width, height: size.height },
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
};

/**
 * Native modules that a project with this app contains: React Native's own and those of its packages. Any other module
 * is missing, as on a real phone. Methods without a stand-in below do nothing.
 */
const contained = `
  AccessibilityInfo AccessibilityManager AppState BlobModule Clipboard DevMenu DevSettings
  DeviceEventManager DeviceInfo ExceptionsManager FileReaderModule FrameRateLogger I18nManager ImageLoader
  IntentAndroid KeyboardObserver LinkingManager ModalManager NativeAnimatedModule NativeAnimatedTurboModule
  NativeDOMCxx NativeIdleCallbacksCxx NativeMicrotasksCxx NativePerformanceCxx
  NativeReactNativeFeatureFlagsCxx Networking PlatformConstants PushNotificationManager SegmentFetcher
  SettingsManager SoundManager SourceCode StatusBarManager ToastAndroid UIManager Vibration WebSocketModule

  CookieManager ExpoApplication ExpoAsset ExpoClipboard ExpoCrypto ExpoDevice ExpoFetchModule ExpoFontLoader
  ExpoHaptics ExpoImage ExpoLinearGradient ExpoPrint ExpoSharing ExpoWebBrowser FileSystem RNCAsyncStorage
  RNCDatePicker RNCMaterialDatePicker RNCMaterialTimePicker RNCNetInfo RNCSafeAreaContext RNCTimePicker
  RNCWebViewModule RNSModule RNSVGRenderableModule RNSVGSvgViewModule RNViewShot`;

type Callback = (faults: null, values?: unknown) => void;

function deviceStore(): Native {
  const stored = new Map<string, string>();
  return {
    multiGet: (keys: string[], callback: Callback) =>
      queueMicrotask(() =>
        callback(
          null,
          keys.map((key) => [key, stored.get(key) ?? null]),
        ),
      ),
    multiSet(pairs: [string, string][], callback: Callback) {
      for (const [key, text] of pairs) stored.set(key, text);
      queueMicrotask(() => callback(null));
    },
    multiRemove(keys: string[], callback: Callback) {
      for (const key of keys) stored.delete(key);
      queueMicrotask(() => callback(null));
    },
    getAllKeys: (callback: Callback) => queueMicrotask(() => callback(null, [...stored.keys()])),
  };
}

function cookies(): Native {
  const jar = new Map<string, object>();
  return {
    getCookies: async () => Object.fromEntries(jar),
    setCookie: async (_site: string, cookie: { name: string }) => Boolean(jar.set(cookie.name, cookie)),
    clearByName: async (_site: string, name: string) => jar.delete(name),
    clearAllStores: async () => jar.clear(),
  };
}

/** Sends requests from another thread than the app's, as a phone does. */
const courier = `
  const { parentPort } = require('node:worker_threads');
  parentPort.on('message', async ({ id, url, request }) => {
    try {
      const answer = await fetch(url, request);
      const text = await answer.text();
      parentPort.postMessage({ id, url, status: answer.status, headers: Object.fromEntries(answer.headers), text });
    } catch (error) {
      parentPort.postMessage({ id, error: String(error) });
    }
  });`;

function network(platform: Platform, emit: Emit): Native {
  const worker = new Worker(courier, { eval: true });
  worker.unref();
  worker.on('message', ({ id, url, status, headers, text, error = null }) => {
    if (!error) {
      emit('didReceiveNetworkResponse', [id, status, headers, url]);
      emit('didReceiveNetworkData', [id, text]);
    }
    emit('didCompleteNetworkResponse', [id, error, false]);
  });
  const send = (id: number, url: string, request: RequestInit) => worker.postMessage({ id, url, request });
  if (platform === 'android')
    return {
      sendRequest: (method: string, url: string, id: number, headers: [string, string][], data: Native) =>
        send(id, url, { method, headers, body: data.string }),
    };
  let requests = 0;
  return {
    sendRequest({ method, url, headers, data }: Native, callback: (id: number) => void) {
      callback(++requests);
      send(requests, url, { method, headers, body: data.string });
    },
  };
}

/** Small stand-ins for the native modules, by name. Null for a module that the phone lacks. */
export function nativeModules(platform: Platform, emit: Emit, onFault: (error: Native) => void) {
  const version = { major: 0, minor: 85, patch: 3 };
  const answers: Record<string, Native> = {
    CookieManager: cookies(),
    DeviceInfo: { getConstants: () => ({ Dimensions: { window: size, screen: size } }) },
    ExceptionsManager: { reportException: onFault },
    ImageLoader: { prefetchImage: async () => true, getSize: async () => [100, 100] },
    NativeAnimatedModule: {
      startAnimatingNode: (_id: number, _node: number, _config: Native, end: (result: object) => void) =>
        setTimeout(() => end({ finished: true })),
    },
    NativeMicrotasksCxx: { queueMicrotask },
    NativePerformanceCxx: { now: () => performance.now(), getSupportedPerformanceEntryTypes: () => [] },
    Networking: network(platform, emit),
    PlatformConstants: {
      getConstants: () => ({
        Version: 34,
        osVersion: '17.0',
        interfaceIdiom: 'phone',
        reactNativeVersion: version,
      }),
    },
    RNCAsyncStorage: deviceStore(),
    RNCNetInfo: {
      getCurrentState: async () => ({ type: 'wifi', isConnected: true, isInternetReachable: true }),
    },
    RNCSafeAreaContext: { getConstants: () => ({ initialWindowMetrics: safeArea }) },
  };
  const silent: ProxyHandler<Native> = {
    get: (module, name: string) =>
      (module[name] ??= name === 'getConstants' ? () => ({}) : function silence() {}),
  };
  const names = contained.trim().split(/\s+/);
  const modules = new Map(names.map((name) => [name, new Proxy(answers[name] ?? {}, silent)]));
  return (name: string): Native | null => modules.get(name) ?? null;
}
