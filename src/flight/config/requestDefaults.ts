export const AXIOS_DEFAULT_CONFIG = {
  headers: { 'Content-Type': 'application/json;charset=UTF-8', 'Access-Control-Allow-Origin': '*' },
  responseType: 'json' as const,
};

/** Path prefix of the flight services. Keeps its first value when the settings change later. */
export const SERVICE_BASE_URL: string =
  globalThis.torvikSetting?.ApplicationSettings?.ServiceBaseUrl || '/api/';
