/** Returns the fallback if the text is not valid JSON. */
export function getParsedData<Value = unknown>(
  text: string | null | undefined,
  fallback: unknown = '',
): Value {
  try {
    return JSON.parse(text ?? '') as Value;
  } catch {
    return fallback as Value;
  }
}
