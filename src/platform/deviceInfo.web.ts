import { randomUUID } from 'expo-crypto';
import type { InterfaceIdiom } from './deviceInfo';
import { deviceStore } from './deviceStore';

export function interfaceIdiom(): InterfaceIdiom {
  return globalThis.HOST_IDIOM ?? '';
}

export function statusBarHeight(): number {
  return 0;
}

const key = 'browser-device-id';
let id: Promise<string> | undefined;

async function readOrCreate(): Promise<string> {
  const stored = await deviceStore.getItem(key);
  if (stored) return stored;
  const created = randomUUID();
  await deviceStore.setItem(key, created);
  return created;
}

export function deviceId(): Promise<string> {
  return (id ??= readOrCreate());
}
