import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { amountTexts, writeAmount } from '../../common/money/prices';
import { withColon } from '../../common/text/withColon';
import type { Currency as CurrencyRecord } from '../../platform/globals';
import { commonStyles } from './styles/commonStyles';

type CurrencyProps = {
  amount: number | string;
  hideSymbol?: boolean;
  currencySize?: number;
  currencySupSize?: number;
  currencyColor?: string;
  currencyBold?: boolean;
  currencySupTop?: number;
  currencyStrike?: boolean;
  isWholePrice?: boolean;
  disableFontScaling?: boolean;
};

type CurrencyState = { currencyDetails: { selectedCurrency: CurrencyRecord } };

const BLANK_MS = 10;

/**
 * Converts an amount into the given currency and splits it into its whole part with thousands separators, its two
 * decimals and the currency sign.
 */
export const priceParts = (amount: number | string, currency: CurrencyRecord) =>
  amountTexts(currency.ratio * Number.parseFloat(String(amount)), currency, {
    groups: 'commas',
    otherDollars: globalThis.appSettings.showUSDSymbolToNonUS ? 'codeAfter' : 'symbol',
  });

export const writePrice = (amount: number | string, currency: CurrencyRecord, isWholePrice = false): string =>
  writeAmount(currency.ratio * Number.parseFloat(String(amount)), currency, {
    groups: 'commas',
    whole: isWholePrice ? 'cut' : undefined,
    otherDollars: globalThis.appSettings.showUSDSymbolToNonUS ? 'codeAfter' : 'symbol',
  });

/**
 * Returns accessibility props for the view around a price, so that a screen reader reads the label and the price as one
 * text.
 */
export const spokenPrice = (label: string, amount: number | string, currency: CurrencyRecord) =>
  ({
    accessible: true,
    role: 'img',
    'aria-label': `${withColon(label)} ${writePrice(amount, currency)}`,
  }) as const;

/**
 * Returns true for a moment after the currency has changed. No prices are rendered then, so that old and new ones never
 * appear together.
 */
function useBlankOnChange(code: string): boolean {
  const [drawn, setDrawn] = useState(code);
  useEffect(() => {
    if (drawn === code) return;
    const timer = setTimeout(() => setDrawn(code), BLANK_MS);
    return () => clearTimeout(timer);
  }, [drawn, code]);
  return drawn !== code;
}

export function Currency(props: CurrencyProps) {
  const { currencySize = 13, currencySupSize = 10, currencyColor = '#313541', currencySupTop = 0 } = props;
  const currency = useSelector((state: CurrencyState) => state.currencyDetails.selectedCurrency);
  if (useBlankOnChange(currency.code)) return null;

  const { before, units, cents, after } = priceParts(props.amount, currency);
  const look = { color: currencyColor, fontWeight: props.currencyBold ? 'bold' : 'normal' } as const;
  const main = [look, styles.main, { fontSize: currencySize, top: currencySupTop }];
  const scaling = !props.disableFontScaling;

  return (
    <View style={commonStyles.flexRow} testID="currency-component">
      {Boolean(before) && !props.hideSymbol && (
        <Text style={main} allowFontScaling={scaling}>
          {before}
        </Text>
      )}
      <Text style={main} allowFontScaling={scaling} testID="currency-text">
        {units}
      </Text>
      {!props.isWholePrice && (
        <Text style={[look, { fontSize: currencySupSize }]} allowFontScaling={scaling}>
          {cents}
        </Text>
      )}
      {Boolean(after) && (
        <Text style={main} allowFontScaling={scaling}>
          {after}
        </Text>
      )}
      {props.currencyStrike && <View style={commonStyles.strikeLine} />}
    </View>
  );
}

const styles = StyleSheet.create({ main: { marginBottom: -4 } });
