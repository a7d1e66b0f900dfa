import { call, put } from 'redux-saga/effects';
import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { GetAuthToken } from '../../shell/user/userEffects';
import { guidInAddress } from './addressValues';
import {
  createRequestEffect,
  type EffectInput,
  inputOf,
  RequestFailure,
  type RequestRow,
} from './createRequestEffect';
import { CookieName, readCookie } from './siteCookies';

/** Actions of the need-help service, with the guids by which it knows them. */
export const CategoryGuid = {
  REFUND_DETAILS: '812393ba-d32f-4cbd-9c92-b5178465a1f9',
  SEND_INVOICE: 'b517f308-2a27-43b8-bdf4-6c6bab89dd8e',
} as const;

type NeedHelpRequest = { guid?: string };
type WithToken = NeedHelpRequest & { token?: string };

type NeedHelpRow<Answer> = Omit<RequestRow<WithToken, Answer>, 'start' | 'headers' | 'call'> & {
  start: string;
  path: (guid: string) => string;
};

const readTokenCookie = () => readCookie(CookieName.NEED_HELP_TOKEN).catch(() => '');

/** Creates an effect that calls the need-help service. Reuses the stored token, or requests a new one first. */
export function createNeedHelpEffect<Answer>({ start, path, ...row }: NeedHelpRow<Answer>) {
  const request = createRequestEffect<WithToken, Answer>({
    ...row,
    headers: ({ token = '' }) => ({
      domainName: globalThis.torvikSetting?.ProfileSettings?.DomainId,
      cultureCode: 'en-us',
      Authorization: `Bearer ${btoa(`${token}||`)}`,
    }),
    call: ({ guid }) => {
      if (!guid) throw new RequestFailure('No guid in request');
      return { url: `${getBaseUrls().NEED_HELP}${path(guidInAddress(guid))}` };
    },
  });

  return function* needHelpEffect(
    action: EffectInput<NeedHelpRequest, Answer>,
  ): Generator<unknown, void, string> {
    const { request: booking, callback } = inputOf(action);
    yield put({ type: start, payload: {} });
    let token: string | undefined = yield call(readTokenCookie);
    if (!token)
      yield call(GetAuthToken, {
        callback: ({ response }) => {
          token = response?.token;
        },
      });
    yield call(request, { requestBody: { ...booking, token }, callback });
  };
}
