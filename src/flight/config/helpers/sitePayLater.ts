import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { memoizeRequest } from '../../../common/memoizeRequest';
import { CANADIAN_PORTAL, presentPortal } from '../../../common/tables/portals';
import { apiClients } from '../apiClients';

export const isShowAffirmLowAsLow = (currencyCode: string): boolean =>
  currencyCode === (presentPortal() === CANADIAN_PORTAL ? 'CAD' : 'USD');

type ContractFlags = { IsAffirm?: boolean; isRecommended?: boolean; isSoldOut?: boolean };

export const IsAffirmActiceInContract = (contracts: readonly ContractFlags[]): boolean =>
  contracts.some(
    ({ IsAffirm, isRecommended, isSoldOut }) => IsAffirm === true && !isRecommended && !isSoldOut,
  );

type ChargingAnswer = { IsSuccess?: boolean; Data?: object };

/** Whether a card can be charged in the customer's currency; asked once for each contract and card. */
export const CouldBeChargedInLocalCurrency = memoizeRequest(
  async (contractLocatorKey: string, xmlId: string, cardNumber: string, cardId: string): Promise<object> => {
    const { data } = await apiClients
      .paymentDccApi()
      .post<ChargingAnswer>(
        '/dcc/allowlocalcurrencycharging',
        { contractLocatorKey, xmlId, cardNumber, cardId },
        { timeout: 60_000 },
      );
    return (data?.IsSuccess === true && data.Data) || {};
  },
  // The key is kept for the life of the process, and a card number must not be.
  (...values) => bytesToHex(sha256(utf8ToBytes(values.join('_')))),
);
