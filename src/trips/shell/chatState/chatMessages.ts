import { named } from '../../../common/named';
import { getParsedData } from '../../../common/parsedData';
import { isSameGuid } from '../../services/frame/bookingInFront';
import type { ExchangeDetails } from './chatRecords';

const NOT_JSON = {};

/** The text when a person wrote it; nothing for the records and the markup that the chat page sends as well. */
export function chatbotMessageParser(text?: string): string | undefined {
  const isMarkup = /<\/?[a-z].*>/is.test(text ?? '');
  return isMarkup || getParsedData(text, NOT_JSON) !== NOT_JSON ? undefined : text;
}

export const ExchangeType = named('NONE', 'CRB', 'BEYOND_VOID');
export type ExchangeType = keyof typeof ExchangeType;

/** Whether the shown booking came out of an exchange in the chat: as a booking of its own, or as the same one. */
export function getExchangeType(exchange?: ExchangeDetails | null, guid?: string): ExchangeType {
  if (!exchange || !isSameGuid(exchange.newGuid, guid)) return ExchangeType.NONE;
  return isSameGuid(exchange.newGuid, exchange.guid) ? ExchangeType.BEYOND_VOID : ExchangeType.CRB;
}
