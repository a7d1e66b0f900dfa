import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { CartItem } from '../cart/CartItem';
import { type CartGroup, CartList } from '../cart/CartList';
import { Disclaimer, type DisclaimerProps } from '../kit/Disclaimer';
import type { chargedAmounts } from './chargedAmounts';

type PurchaseSummaryProps = {
  list: readonly CartGroup[];
  totalPriceLabel?: string;
  /** Omitted while the prices are unknown. */
  amounts?: ReturnType<typeof chargedAmounts>;
  seperator?: string;
  /** Notes in addition to those that every purchase has. */
  notes: readonly string[];
  /** Data for the placeholders in the notes. */
  disclaimerData: Pick<DisclaimerProps, 'confirmationTrip' | 'guid' | 'usdAmount'>;
};

export function PurchaseSummary({
  list,
  amounts,
  seperator,
  disclaimerData,
  ...props
}: PurchaseSummaryProps) {
  const texts = globalThis.iLn.SelfServeResources;
  const notes = [
    texts.InclusiveTaxesDisclaimer,
    ...(amounts?.isOther ? [texts.PaymentDisclaimer] : []),
    ...props.notes,
  ];
  return (
    <>
      {list.map(({ items, ...group }, index) => (
        <Fragment key={group.headerLabel || `group-${index}`}>
          <CartList {...group} list={items} seperator={seperator} />
          {Boolean(items?.length) && <View style={styles.gap} />}
        </Fragment>
      ))}
      <CartItem
        highlight
        label={
          props.totalPriceLabel || (amounts ? `${texts.TotalPrice} (${amounts.code})` : texts.TotalPrice)
        }
        value={amounts?.total ?? texts.NoPrice}
        seperator={seperator}
      />
      <View style={amounts?.isOther ? styles.gap : styles.smallGap} />
      {amounts?.isOther && (
        <>
          <CartItem
            label={`${texts.ReceiptTotalCharge} (${amounts.chargeCode})`}
            value={amounts.charge}
            seperator={seperator}
          />
          <View style={styles.gap} />
        </>
      )}
      <View style={styles.notes}>
        {notes.map((note) => (
          <Disclaimer key={note} disclaimer={note} {...disclaimerData} />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  gap: { height: normalizeHeight(16) },
  smallGap: { height: normalizeHeight(2) },
  notes: { gap: normalizeHeight(4), paddingHorizontal: normalizeWidth(2) },
});
