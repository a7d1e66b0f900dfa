import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { memoizeRequest } from '../../../common/http/memoizeRequest';
import { CANADIAN_PORTAL, currentPortal } from '../../../common/tables/portals';
import { apiClients } from '../apiClients';

export const isShowAffirmLowAsLow = (currencyCode: string): boolean =>
  currencyCode === (currentPortal() === CANADIAN_PORTAL ? 'CAD' : 'USD');

type ContractFlags = { IsAffirm?: boolean; isRecommended?: boolean; isSoldOut?: boolean };

export const IsAffirmActiceInContract = (contracts: readonly ContractFlags[]): boolean =>
  contracts.some(
    ({ IsAffirm, isRecommended, isSoldOut }) => IsAffirm === true && !isRecommended && !isSoldOut,
  );

type ChargingAnswer = { IsSuccess?: boolean; Data?: object };

/**
 * Checks whether a card can be charged in the customer's currency. The response is cached for each contract and card.
 */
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
  // The cache key lives as long as the process, so it must not contain the card number.
  (...values) => bytesToHex(sha256(utf8ToBytes(values.join('_')))),
);
