import { deviceStore } from '../platform/deviceStore';

/** The value kept on the device under the key, or null. A text that is no JSON rejects. */
export async function readLocal<Value = unknown>(key?: string | null): Promise<Value | null> {
  const text = key ? await deviceStore.getItem(key) : null;
  return text ? JSON.parse(text) : (text as Value | null);
}

/** Starts the write and resolves without waiting for it. An absent value removes the key. */
export async function saveLocal(key: string | null | undefined, value: unknown): Promise<void> {
  if (!key) return;
  const text: string | undefined = JSON.stringify(value);
  const write = text === undefined ? deviceStore.removeItem(key) : deviceStore.setItem(key, text);
  write.catch(() => {});
}
