/** Returns the switches of the remote settings, which hold them as a list or as one text separated by "##". */
function switches(): string {
  const { Codes } = globalThis.torvikSetting?.VersionSettings ?? {};
  return Array.isArray(Codes) ? Codes.join('##') : String(Codes ?? '');
}

export const hasCode = (code: string): boolean => switches().includes(code);

/** Returns the digit that follows a switch, such as 3 in "pricematch@3". */
export function digitOfCode(code: string): number | undefined {
  const text = switches();
  const at = text.indexOf(`${code}@`);
  const digit = at < 0 ? '' : text.charAt(at + code.length + 1);
  return /\d/.test(digit) ? Number(digit) : undefined;
}

/** True if the remote settings list switches at all, even if none is on. */
export const hasCodeList = (): boolean => (globalThis.torvikSetting?.VersionSettings?.Codes ?? null) !== null;
