/*
 * Writes an offer sentence around a price in the currency selected in the store, so the line
 * follows a change of currency. The surrounding words come from the global text resources.
 */
import { Text, type TextStyle } from 'react-native';
import { useAppSelector } from '../../store/hooks';
import { writePrice } from '../../ui/Currency';

/**
 * `suffix` follows the price without a space and shares its style.
 */
type OfferLineProps = { amount: number; style?: TextStyle; amountStyle?: TextStyle; suffix?: string };

/** Renders a line such as "Take up to $20 off". */
export function OfferLine({ amount, style, amountStyle, suffix = '' }: OfferLineProps) {
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  const { TakeUpToText, Off } = globalThis.iLn.ListingResources;
  return (
    <Text style={style}>
      {`${TakeUpToText} `}
      <Text style={amountStyle} allowFontScaling={false}>
        {writePrice(amount, currency, true) + suffix}
      </Text>
      {` ${Off}`}
    </Text>
  );
}
