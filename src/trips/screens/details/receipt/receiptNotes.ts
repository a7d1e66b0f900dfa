import { getParsedData } from '../../../../common/storage/parsedData';
import type { PlaceholderValue } from '../../../../kit/text/parsedText';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import type { DisclaimerContent } from '../../kit/Disclaimer';
import { isCurrencyChanged, type ReceiptCurrency } from './receiptCurrency';

type QuotedNote = {
  QuotedCurrencySelectedPoints?: string[];
  QuotedCurrencyNotSelectedPoints?: string[];
  QuotedCurrencyDisclaimerValues?: PlaceholderValue[];
};

function noteOf(flowType?: number | null): string | undefined {
  const texts = globalThis.iLn.SelfServeResources;
  switch (flowType) {
    case FlowType.AIR:
      return texts.ReceiptDisclaimer;
    case FlowType.HOTEL:
      return texts.HotelReceiptDisclaimer;
    case FlowType.CAR:
      return texts.CarRentalReceiptDisclaimer;
    case FlowType.DYNAMIC_PACKAGE:
      return texts.PackageReceiptDisclaimer;
    default:
      return undefined;
  }
}

export const hasResortFeeNote = (flowType?: number | null) =>
  flowType === FlowType.HOTEL || flowType === FlowType.DYNAMIC_PACKAGE;

/**
 * Returns the note below a receipt, adapted to the currency shown. The first point of the note names the booking's own
 * currency. It is left out if another currency is shown, or if the booking was quoted in another currency. In the
 * latter case, the note may have extra points about the quoted currency.
 */
export function getReceiptNote(flowType: number | null | undefined, currency: ReceiptCurrency): string {
  const text = noteOf(flowType);
  if (!text) return '';
  const note = getParsedData<DisclaimerContent | null>(text, {}) ?? {};
  const isChanged = isCurrencyChanged(currency);
  const { isQuotedCurrencyDifferent: isQuoted } = currency.booking;
  const { DisclaimerPoints: points, DisclaimerValues: values = [] } = note;
  const quoted =
    (isQuoted &&
      getParsedData<QuotedNote | null>(globalThis.iLn.SelfServeResources.QuotedCurrencyDisclaimer, {})) ||
    {};
  const selected = flowType === FlowType.AIR ? quoted.QuotedCurrencySelectedPoints : [];
  const quotedPoints = (isChanged ? quoted.QuotedCurrencyNotSelectedPoints : selected) ?? [];
  return JSON.stringify({
    ...note,
    DisclaimerPoints: points && [...quotedPoints, ...points.slice(isChanged || isQuoted ? 1 : 0)],
    DisclaimerValues: [...values, ...(quoted.QuotedCurrencyDisclaimerValues ?? [])],
  });
}
