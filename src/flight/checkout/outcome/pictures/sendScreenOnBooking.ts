import { describeFailure } from '../../../../common/safeLog';
import { readCookie } from '../../../../common/storage/deviceCookies';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { addAttribute, logEvent } from '../../../analytics/logEvent';
import { airHistory } from '../../../config/airHistory';
import { socialNudgeAPI } from '../../../config/apiClients';
import { clearAlbum, getSavedScreens, type ScreenType } from './album';

export { socialNudgeAPI };

type SavedBlob = { ScreenType: ScreenType; Blob: unknown; PageName: string };

const HEADERS = { 'Content-Type': 'application/json;charset=UTF-8', 'x-client-id': 'digital_air' };
const PICTURE_MS = 120_000;
const LIST_MS = 60_000;

const screenshotApi = () => globalThis.torvikSetting.ApplicationSettings.ScreenshotApiUrl ?? '';

function serviceBase(): string {
  const hasOwnAddress = globalThis.torvikSetting.VersionSettings.Codes?.includes('screen_api');
  return hasOwnAddress ? screenshotApi() : globalThis.appSettings.socialNudgeServiceUrl;
}

async function senderOf() {
  return { Portal: globalThis.PORTAL_ID, Platform: globalThis.platform, Uid: await readCookie('uid') };
}

const pictureOf = async (
  transactionId: number | string,
  PageName: string,
  ScreenContent: string,
  type: ScreenType = 'PaymentContent',
) => ({
  TransactionID: Number.parseInt(String(transactionId), 10),
  PageName,
  ScreenContent,
  ScreenType: type,
  ...(await senderOf()),
});

const saveBlob = async (...picture: Parameters<typeof pictureOf>) =>
  socialNudgeAPI.post<unknown>(
    `${serviceBase()}/api/capturescreen/savescreenblob`,
    await pictureOf(...picture),
    { headers: HEADERS, timeout: PICTURE_MS },
  );

async function saveHtml(transactionId: number | string, Blobs: SavedBlob[]): Promise<void> {
  if (!Blobs.length) return;
  const body = {
    TransactionID: Number.parseInt(String(transactionId), 10),
    Blobs,
    ...(await senderOf()),
  };
  const address = `${serviceBase()}/api/capturescreen/savescreenhtml`;
  await socialNudgeAPI.post(address, body, { headers: HEADERS, timeout: LIST_MS });
}

/** Resolves to the service's reference for the screenshot, or to null after a failure. */
async function sendPostBookingScreen(...picture: Parameters<typeof pictureOf>): Promise<unknown> {
  try {
    return (await saveBlob(...picture)).data ?? null;
  } catch {
    const Message = `Send post booking screen sessionless failed:: ${airHistory.location.search}`;
    globalThis.aiLogger?.log({ Message });
    return null;
  }
}

const logScreen = (pages: string[], tag: string, isThere = true): void => {
  for (const page of pages) addAttribute(`screen_${tag}_${page}`, isThere);
};

const report = (Label: string) => logEvent({ ...analyticsEvents.screenEvent, Label });

/** Never rejects, because the confirmation waits for it. */
export async function sendScreenOnBooking(transactionId: number | string): Promise<void> {
  try {
    const { pictures, types } = await getSavedScreens();
    const pages = Object.keys(pictures);
    logScreen(pages, 'data');
    report('capture_data');
    if (globalThis.torvikSetting.ApplicationSettings.EnableNewScreenCapture) return;

    const sent = await Promise.all(
      pages.map(async (PageName): Promise<SavedBlob> => {
        const type = types[PageName] ?? 'PaymentContent';
        const Blob = await sendPostBookingScreen(transactionId, PageName, pictures[PageName]!, type);
        return { ScreenType: type, Blob, PageName };
      }),
    );
    for (const { Blob, PageName } of sent) logScreen([PageName], 'blob', Boolean(Blob));
    await saveHtml(
      transactionId,
      sent.filter(({ Blob }) => Boolean(Blob)),
    );
    addAttribute('screen_tid', transactionId);
    report('capture_success');
  } catch (error) {
    globalThis.CONSOLE_LOG?.('The pictures were not filed', describeFailure(error));
    report('capture_fail');
  } finally {
    clearAlbum();
  }
}

/** Uploads a single screenshot that is not part of a booking's album. Rejects if that fails. */
export const postBookingSaveScreenSessionLess = async (...picture: Parameters<typeof pictureOf>) =>
  socialNudgeAPI.post<unknown>(
    `${screenshotApi()}/api/capturescreen/capturescreenshot`,
    await pictureOf(...picture),
    { headers: { 'x-client-id': 'digital_air' } },
  );
