import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/normalize';
import { CartItem } from '../cart/CartItem';
import { type CartGroup, CartList } from '../cart/CartList';
import { Disclaimer, type DisclaimerProps } from '../kit/Disclaimer';
import type { chargedAmounts } from './chargedAmounts';

type PurchaseSummaryProps = {
  list: readonly CartGroup[];
  totalPriceLabel?: string;
  /** Omitted while the prices are unknown. */
  sums?: ReturnType<typeof chargedAmounts>;
  seperator?: string;
  /** Notes in addition to those that every purchase has. */
  notes: readonly string[];
  /** Data for the placeholders in the notes. */
  about: Pick<DisclaimerProps, 'confirmationTrip' | 'guid' | 'usdAmount'>;
};

export function PurchaseSummary({ list, sums, seperator, about, ...props }: PurchaseSummaryProps) {
  const texts = globalThis.iLn.SelfServeResources;
  const notes = [
    texts.InclusiveTaxesDisclaimer,
    ...(sums?.isOther ? [texts.PaymentDisclaimer] : []),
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
        label={props.totalPriceLabel || (sums ? `${texts.TotalPrice} (${sums.code})` : texts.TotalPrice)}
        value={sums?.total ?? texts.NoPrice}
        seperator={seperator}
      />
      <View style={sums?.isOther ? styles.gap : styles.smallGap} />
      {sums?.isOther && (
        <>
          <CartItem
            label={`${texts.ReceiptTotalCharge} (${sums.chargeCode})`}
            value={sums.charge}
            seperator={seperator}
          />
          <View style={styles.gap} />
        </>
      )}
      <View style={styles.notes}>
        {notes.map((note) => (
          <Disclaimer key={note} disclaimer={note} {...about} />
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
