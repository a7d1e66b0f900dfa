/** The signed 32-bit hash of a text: 31 times the hash so far, plus the next UTF-16 code unit. */
export function textHash(text: string): number {
  let hash = 0;
  for (let at = 0; at < text.length; at++) hash = (Math.imul(hash, 31) + text.charCodeAt(at)) | 0;
  return hash;
}
