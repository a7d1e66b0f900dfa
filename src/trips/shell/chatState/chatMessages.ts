import { named } from '../../../common/records/named';
import { getParsedData } from '../../../common/storage/parsedData';
import { isSameGuid } from '../../services/frame/bookingInFront';
import type { ExchangeDetails } from './chatRecords';

const NOT_JSON = {};

/**
 * Returns the text if it was written by a person. The chat page also sends records and markup, for which the result is
 * undefined.
 */
export function chatbotMessageParser(text?: string): string | undefined {
  const isMarkup = /<\/?[a-z].*>/is.test(text ?? '');
  return isMarkup || getParsedData(text, NOT_JSON) !== NOT_JSON ? undefined : text;
}

export const ExchangeType = named('NONE', 'CRB', 'BEYOND_VOID');
export type ExchangeType = keyof typeof ExchangeType;

/**
 * Returns whether the open booking was exchanged in the chat, and whether the exchange made a new booking (`CRB`) or
 * changed the existing one (`BEYOND_VOID`).
 */
export function getExchangeType(exchange?: ExchangeDetails | null, guid?: string): ExchangeType {
  if (!exchange || !isSameGuid(exchange.newGuid, guid)) return ExchangeType.NONE;
  return isSameGuid(exchange.newGuid, exchange.guid) ? ExchangeType.BEYOND_VOID : ExchangeType.CRB;
}
