/** So many bytes become one text at a time: a function takes only so many values. */
const BLOCK = 0x8000;

/** Raw bytes as Base64. */
export function bytesToBase64(bytes: Uint8Array): string {
  let text = '';
  for (let start = 0; start < bytes.length; start += BLOCK)
    text += String.fromCharCode(...bytes.subarray(start, start + BLOCK));
  return btoa(text);
}
