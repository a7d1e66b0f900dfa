import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useColors } from '../../../../common/ui/colors';
import { LiveRegion } from '../../../../common/ui/LiveRegion';
import { Mark } from '../../../../common/ui/Mark';
import { PressArea } from '../../../../common/ui/PressArea';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { hasCode } from '../../../config/helpers/codes';
import { useAppSelector } from '../../../store/hooks';
import { selectPriceDetails } from '../../../store/payment/paymentSelectors';
import { selectCurrency } from '../../../store/session';
import { spokenPrice } from '../../../ui/Currency';
import { feePages } from '../../../ui/PageLink';
import { useSkin } from '../../../ui/skins/airSkin';
import { toAmountText } from '../money';
import { feeSentence, InfoPopover } from './InfoPopover';
import { Amount, SumRow, sheet } from './PriceRow';
import type { PricePanel } from './usePricePanel';

type RowProps = { panel: PricePanel };
const texts = () => globalThis.iLn.PaymentResources;

export function PricePromiseLink({ color, testID }: { color?: string; testID?: string }) {
  const { success } = useColors();
  const { PricePromiseText, PromiseText } = texts();
  return (
    <Text
      accessibilityRole="link"
      testID={testID}
      style={[styles.promise, { color: color ?? success }]}
      onPress={() =>
        globalThis.openURL?.(globalThis.torvikSetting.LinkSettings.BestPriceGuarantee, PromiseText)
      }
    >
      {PricePromiseText}
    </Text>
  );
}

/** Only for fares that do not hide any flight details. */
export function PriceMatchNotice({ panel }: RowProps) {
  const { success, border } = useColors();
  const { isHideFreeCancellation, DefaultValueOpaqueType } = panel.payment;
  if (isHideFreeCancellation || panel.opaqueType !== DefaultValueOpaqueType) return null;
  return (
    <View style={[styles.match, { borderBottomColor: border }]}>
      <Svg width={20} height={20} viewBox="0 0 24 24" aria-hidden>
        <Path
          d="M12 2.500A9.500 9.500 0 1 0 12 21.500A9.500 9.500 0 1 0 12 2.500M15 9C15 7.500 9 7 9 9.700C9 12.500 15 11.500 15 14.300C15 17 9 16.500 9 15M12 5.500V18.500"
          stroke={success}
          strokeWidth={1.6}
          fill="none"
        />
      </Svg>
      <Text style={[styles.matchText, { color: success }]}>
        {`${texts().CongratsDovrel} `}
        <PricePromiseLink />
      </Text>
    </View>
  );
}

export function DiscountRow({ panel }: RowProps) {
  const { success } = useColors();
  const discount = 0 - panel.prices.flightPrice.discount;
  return discount > 0 ? (
    <SumRow label={texts().Discount} value={discount} color={success} isDeduction />
  ) : null;
}

/**
 * Subtotal before discounts. A rental car has a single row here, because pages with these rows do not list its price
 * line by line.
 */
export function SubtotalRows({ panel }: RowProps) {
  const { totalPrice, totalPriceWithDisount, carPrice } = panel.prices;
  if (!(totalPrice > totalPriceWithDisount)) return null;
  const { totalPriceCar } = carPrice;
  return (
    <>
      {totalPriceCar > 0 && <SumRow label={texts().CarPriceDetails} value={totalPriceCar} />}
      <SumRow label={texts().Subtotal} value={totalPrice} />
      <DiscountRow panel={panel} />
    </>
  );
}

export const offersCredit = () => hasCode('credit_pay');

/** Shows the phone number for paying with the credit of an earlier booking. */
export function PayWithCredit({ panel }: RowProps) {
  const colors = useColors();
  const shared = sheet(colors);
  const [isOpen, setOpen] = useState(false);
  const number = panel.payment.PayCreditPreBookingPhoneNumber;
  if (!offersCredit() || !number) return null;
  const toggle = () => {
    logEvent({
      ...analyticsEvents.BookPayCreditPrevBook,
      Category: 'airPayment',
      Action: 'Book-Pay-Credit-Prev-Book-Clicked',
    });
    setOpen(!isOpen);
  };
  return (
    <View>
      <PressArea style={[shared.press, shared.inLine]} onPress={toggle} aria-expanded={isOpen}>
        <Text style={[shared.text, styles.fill, { color: colors.link }]}>
          {texts().PayWithPreviousBooking}
        </Text>
        <View role="img" aria-label={texts().ArrowKey} style={isOpen && styles.turned}>
          <Mark name="down" size={18} color={colors.link} />
        </View>
      </PressArea>
      {isOpen && (
        <Text style={shared.text}>
          {`${texts().TravelersPayWithCredit} `}
          <Text
            accessibilityRole="link"
            style={[shared.bold, { color: colors.link }]}
            onPress={() => globalThis.openLink?.(`tel:${number}`)}
          >
            {number}
          </Text>
          {` ${texts().ToBookFlightUsingCredit}.`}
        </Text>
      )}
    </View>
  );
}

export function TotalRow({ total }: { total: number }) {
  const { linkOnTint, textSoft } = useColors();
  const { priceTotal } = useSkin();
  const currency = useAppSelector(selectCurrency);
  // A selected car is verified before it is added, so the total changes late. A note explains the new total.
  const hasCar = useAppSelector((state) => selectPriceDetails(state).carPrice.totalPriceCar > 0);
  const { taxes, fees } = feePages();
  const { Fees, Taxes } = globalThis.iLn.ListingResources;
  const includes = feeSentence(
    `${texts().PriceIncludesBasePrice}  `,
    { text: Fees, ...fees },
    { text: `${Taxes}.`, ...taxes },
    '',
  );
  return (
    <View style={[styles.total, priceTotal, !offersCredit() && styles.apart]} testID="total-price">
      <View style={styles.totalWords}>
        <View style={styles.totalLabel}>
          {/* Hidden from screen readers, because the label of the amount contains this text. */}
          <Text style={[styles.totalText, { color: linkOnTint }]} aria-hidden>
            {texts().TotalPrice}
          </Text>
          <InfoPopover text={includes} />
        </View>
        {hasCar && <Text style={[styles.note, { color: textSoft }]}>{texts().TotalWithCar}</Text>}
      </View>
      <LiveRegion role="status" style={styles.sum}>
        <View {...spokenPrice(texts().TotalPrice, toAmountText(total), currency)}>
          <Amount value={total} color={linkOnTint} isBold size={18} supSize={12} />
        </View>
      </LiveRegion>
    </View>
  );
}

const styles = StyleSheet.create({
  promise: { textDecorationLine: 'underline', fontWeight: 'bold' },
  match: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  matchText: { flex: 1, fontSize: 13, lineHeight: 18 },
  fill: { flex: 1 },
  turned: { transform: [{ rotate: '180deg' }] },
  // An amount that does not fit next to its label wraps to the next line.
  total: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: 10,
    minHeight: 48,
    marginHorizontal: -12,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  apart: { marginTop: 12 },
  totalWords: { flexShrink: 1 },
  sum: { marginLeft: 'auto' },
  totalLabel: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  note: { fontSize: 13, lineHeight: 18 },
  totalText: { flexShrink: 1, fontSize: 16, fontWeight: 'bold' },
});
