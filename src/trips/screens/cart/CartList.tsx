import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { isPriceKnown } from '../../domain/cart/cartSubTotal';
import { getPriceDisplay, sumAsShown } from '../../domain/prices/priceDisplay';
import { ancillaryTitles } from '../../domain/vocabulary/ancillaryNames';
import { CartItem, type CartItemProps } from './CartItem';

/** Line of a purchase. Name and price are each taken from the first of their fields that is set. */
export type CartLine = Omit<CartItemProps, 'bold' | 'highlight' | 'seperator'> & {
  ServiceTypeCode?: number;
  displayTitle?: ReactNode;
  TotalAmount?: number | string;
  Price?: number | string;
};

export type CartGroup = {
  headerLabel?: string;
  items?: readonly CartLine[];
  /** Draws a border above and below the group. */
  covered?: boolean;
  /** Shows the header as a pill, without the heading of the price column. */
  emphasizedHeader?: boolean;
};

export const lineTitle = ({ label, ServiceTypeCode, displayTitle }: CartLine): ReactNode =>
  label || ancillaryTitles[ServiceTypeCode ?? ''] || displayTitle;

/** Returns the sum of the lines as displayed, each rounded by itself. Lines with a `value` cost nothing. */
export const totalOfLines = (total: number, groups: readonly Pick<CartGroup, 'items'>[]): number =>
  sumAsShown(
    total,
    groups.flatMap(({ items = [] }) =>
      items.map(({ value, TotalAmount, Price }) => (value ? 0 : TotalAmount || Price)),
    ),
  );

/** An amount of 0 means that the line is free. A missing amount could not be loaded. */
const amountOf = ({ TotalAmount, Price }: CartLine) => TotalAmount || Price || (TotalAmount ?? Price);

export const isLinePriced = (line: CartLine): boolean => isPriceKnown(amountOf(line));

export const linePrice = (line: CartLine): string =>
  isLinePriced(line) ? getPriceDisplay(amountOf(line)) : globalThis.iLn.SelfServeResources.NoPrice;

type CartListProps = Omit<CartGroup, 'items'> & { list?: readonly CartLine[]; seperator?: string };

export function CartList({
  list = [],
  headerLabel = '',
  seperator,
  covered,
  emphasizedHeader,
}: CartListProps) {
  const styles = sheet(useKitColors());
  if (!list.length) return null;
  return (
    <View>
      {headerLabel.trim() !== '' && (
        <View style={styles.header}>
          {emphasizedHeader ? (
            <View style={styles.pill}>
              <ResponsiveText style={styles.pillText}>{headerLabel}</ResponsiveText>
            </View>
          ) : (
            <CartItem bold label={headerLabel} value={globalThis.iLn.SelfServeResources.ReceiptSubTotal} />
          )}
        </View>
      )}
      <View style={[styles.lines, covered && styles.covered]}>
        {list.map((line, index) => (
          <CartItem
            // biome-ignore lint/suspicious/noArrayIndexKey: lines have no ids, and no state
            key={index}
            {...line}
            label={lineTitle(line)}
            value={line.value ?? linePrice(line)}
            seperator={seperator}
          />
        ))}
      </View>
    </View>
  );
}

const sheet = kitThemed(({ Border, PinBackground, Text }) =>
  StyleSheet.create({
    header: { marginBottom: normalizeHeight(7) },
    lines: { gap: normalizeHeight(4) },
    covered: {
      borderTopWidth: 0.5,
      borderBottomWidth: 0.5,
      borderColor: Border,
      paddingVertical: normalizeHeight(10),
    },
    pill: {
      width: normalizeWidth(100),
      alignItems: 'center',
      borderRadius: 4,
      paddingHorizontal: normalizeWidth(10),
      paddingVertical: normalizeHeight(6),
      backgroundColor: PinBackground,
    },
    pillText: { fontSize: 14, fontWeight: '600', color: Text.Secondary },
  }),
);
