import axios, { type AxiosAdapter, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { createHttpClient } from './createHttpClient';

declare module 'axios' {
  interface AxiosRequestConfig<D, P> {
    showLoader?: boolean;
    checkAppVer?: boolean;
    /** The caller handles an ended session itself, so `onSessionExpire` is not called. */
    handlesSessionEnd?: boolean;
  }
}

export type SpinnerSwitch = { toggleAnimation(show: boolean): void };
export type HttpHooks = ReturnType<typeof createHttpHooks>;

type Options = {
  /**
   * Returns the loading indicator. Called for each change, since the indicator may mount after the first request, or
   * never.
   */
  spinner: () => SpinnerSwitch | null | undefined;
  onSessionExpire: (answer: AxiosResponse) => unknown;
};

export const sessionHasEnded = (data: unknown): boolean =>
  typeof data === 'object' && data !== null && 'IsSession' in data && !data.IsSession;

export function isNewerVersion(version: string, than: string): boolean {
  const old = than.split('.').map(Number);
  const parts = version.split('.').map(Number);
  const differing = parts.findIndex((part, index) => part !== (old[index] ?? 0));
  return differing >= 0 && parts[differing]! > (old[differing] ?? 0);
}

async function getAppversionAndRefresh(): Promise<void> {
  const currentVersion = globalThis.APP_VERSION;
  if (!currentVersion) return;
  try {
    const { data } = await createHttpClient({}).get<{ appVersion?: string }>(
      `${URL_PREFIX}/air/getappversion`,
    );
    // Only a web page can update itself by reloading.
    if (data.appVersion && isNewerVersion(data.appVersion, currentVersion))
      globalThis.document?.location.reload();
  } catch {
    // The request that triggered the check continues without it.
  }
}

/** Clients with the same hooks share the count of requests that show the loading indicator. */
export function createHttpHooks({ spinner, onSessionExpire }: Options) {
  let loading = 0;

  const showHideAnimationLoader = (show: boolean): void => spinner()?.toggleAnimation(show);

  const removeAjaxLoader = (): void => {
    if (loading === 0) showHideAnimationLoader(false);
  };

  // Counts around the adapter and not in the interceptors, since the error of a cancelled request does not say which
  // request it belongs to.
  const whileLoading =
    (send: AxiosAdapter): AxiosAdapter =>
    async (settings) => {
      loading += 1;
      showHideAnimationLoader(true);
      try {
        return await send(settings);
      } finally {
        loading -= 1;
        removeAjaxLoader();
      }
    };

  return {
    requestInterceptor<Settings extends InternalAxiosRequestConfig>(settings: Settings): Settings {
      if (settings.showLoader) settings.adapter = whileLoading(axios.getAdapter(settings.adapter, settings));
      if (settings.checkAppVer) void getAppversionAndRefresh();
      return settings;
    },
    responseInterCeptor<Answer extends AxiosResponse>(answer: Answer): Answer {
      removeAjaxLoader();
      if (sessionHasEnded(answer.data) && !answer.config.handlesSessionEnd) onSessionExpire(answer);
      return answer;
    },
    removeAjaxLoader,
    showHideAnimationLoader,
  };
}
