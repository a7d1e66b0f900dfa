import { deviceStore } from '../../platform/deviceStore';

/** Rejects if the stored text is not valid JSON. */
export async function readLocal<Value = unknown>(key?: string | null): Promise<Value | null> {
  const text = key ? await deviceStore.getItem(key) : null;
  return text ? JSON.parse(text) : (text as Value | null);
}

/** Starts to store a value and resolves without waiting for the device. Undefined removes the key. */
export async function saveLocal(key: string | null | undefined, value: unknown): Promise<void> {
  if (!key) return;
  const text: string | undefined = JSON.stringify(value);
  const write = text === undefined ? deviceStore.removeItem(key) : deviceStore.setItem(key, text);
  write.catch(() => {});
}
