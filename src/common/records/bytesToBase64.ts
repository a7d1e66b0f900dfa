/** Number of bytes converted at a time, since a function call accepts only a limited number of arguments. */
const BLOCK = 0x8000;

export function bytesToBase64(bytes: Uint8Array): string {
  let text = '';
  for (let start = 0; start < bytes.length; start += BLOCK)
    text += String.fromCharCode(...bytes.subarray(start, start + BLOCK));
  return btoa(text);
}
