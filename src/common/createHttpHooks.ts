import axios, { type AxiosAdapter, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { createHttpClient } from './createHttpClient';

declare module 'axios' {
  interface AxiosRequestConfig<D, P> {
    /** Shows the loading indicator while the request runs. */
    showLoader?: boolean;
    /** Starts a check for a newer version of the app. */
    checkAppVer?: boolean;
    /** The caller looks after an ended session himself: nobody else leads the traveller away. */
    handlesSessionEnd?: boolean;
  }
}

export type SpinnerSwitch = { toggleAnimation(show: boolean): void };
export type HttpHooks = ReturnType<typeof createHttpHooks>;

type Options = {
  /** Asked at every change: the indicator may come later than the first request, or not at all. */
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
  const own = globalThis.APP_VERSION;
  if (!own) return;
  try {
    const { data } = await createHttpClient({}).get<{ appVersion?: string }>(
      `${URL_PREFIX}/air/getappversion`,
    );
    // Only a page can fetch its newer version by loading again.
    if (data.appVersion && isNewerVersion(data.appVersion, own)) globalThis.document?.location.reload();
  } catch {
    // The request that asked for the check goes on without it.
  }
}

/**
 * What a family of HTTP clients does around each request. All clients with the same hooks share one count of the
 * requests that show the loader.
 */
export function createHttpHooks({ spinner, onSessionExpire }: Options) {
  let loading = 0;

  const showHideAnimationLoader = (show: boolean): void => spinner()?.toggleAnimation(show);

  /** Hides the indicator unless a request still needs it. */
  const removeAjaxLoader = (): void => {
    if (loading === 0) showHideAnimationLoader(false);
  };

  // The count follows the sending itself, not the answer or failure that comes of it: a cancelled request's failure
  // does not tell which request it was.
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
