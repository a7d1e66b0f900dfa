import type { AxiosInstance, AxiosRequestConfig, AxiosResponse } from 'axios';
import { createHttpClient } from '../../common/http/createHttpClient';
import { logFailure } from '../../common/safeLog';

export const PROFILE_TIMEOUT_MS = 5000;

export const profileHeaders = () => ({
  'Content-Type': 'application/json',
  'x-domainid': globalThis.torvikSetting.ProfileSettings.DomainId,
});

export const apiSettings = () => ({
  profileApi: {
    baseURL: String(globalThis.torvikSetting.ProfileSettings.ProfileUrl),
    timeout: PROFILE_TIMEOUT_MS,
    headers: profileHeaders(),
  },
});

type ClientName = keyof ReturnType<typeof apiSettings>;
type NamedRequest = { name: ClientName; url: string };

let clients: Record<ClientName, AxiosInstance> | undefined;

/**
 * Creates the clients from the current settings. Call again after a change of portal, because each has its own profile
 * service.
 */
export function initApiClient(): Record<ClientName, AxiosInstance> {
  clients = { profileApi: createHttpClient(apiSettings().profileApi) };
  return clients;
}

async function send<Data>(
  { name, url }: NamedRequest,
  config: AxiosRequestConfig,
): Promise<AxiosResponse<Data> | undefined> {
  try {
    return await (clients ?? initApiClient())[name].request<Data>({ ...config, url });
  } catch (error) {
    logFailure(`api fail errro ${name}: `, error);
    return undefined;
  }
}

/** Sends requests to a service by its name in `apiSettings`. A failed request is logged and resolves to undefined. */
export const profileApiClient = {
  get: <Data>(request: NamedRequest, config?: AxiosRequestConfig) =>
    send<Data>(request, { ...config, method: 'GET' }),
  post: <Data>(request: NamedRequest, body: unknown, config?: AxiosRequestConfig) =>
    send<Data>(request, { ...config, method: 'POST', data: body }),
};

/** Looks up the person for an id from another system. The response contains the person's id as text. */
export const getPersona = (query: string, config?: AxiosRequestConfig) =>
  profileApiClient.get<string>(
    { name: 'profileApi', url: `/PublicApi/V1/PersonNote/GetPersona?${query}` },
    config,
  );

/** Rejects if the request fails. */
export async function isEmailExist(email: string): Promise<boolean> {
  const address = globalThis.torvikSetting.ProfileSettings.CheckIfUserExists;
  if (!address) return false;
  const { data } = await createHttpClient({}).get<{ AlreadyRegistered?: boolean } | undefined>(
    address + encodeURIComponent(email),
  );
  return Boolean(data?.AlreadyRegistered);
}
