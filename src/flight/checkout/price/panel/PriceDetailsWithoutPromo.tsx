import { StyleSheet } from 'react-native';
import { CheckoutBlock } from '../../CheckoutBlock';
import { AppliedCode } from '../promo/AppliedCode';
import { AddOnsAfterPoints, AgencyFeeRow, BagRows, HotelRow, ProtectionRow, SeatRows } from './ExtraRows';
import { PointsDiscountRow, PointsEarnedRow } from './PointsRows';
import { PriceBreakup } from './PriceBreakup';
import { PointsBlock } from './PriceDetails';
import { PriceDetailsFooterMessage } from './PriceFooter';
import type { PanelProps } from './panelProps';
import { ServiceRows } from './ServiceRows';
import { PayWithCredit, PriceMatchNotice, SubtotalRows, TotalRow } from './TotalRows';
import { usePricePanel } from './usePricePanel';

const CONGRATULATE_AGAIN_MS = 2000;

/** Lets the next promo code show its congratulation again. */
const resetCongratulation = () =>
  void setTimeout(() => {
    globalThis.redeemPopShown = false;
  }, CONGRATULATE_AGAIN_MS);

/**
 * Price panel for pages where promo codes are entered in a separate block. Shows the applied code, but has no field for
 * one.
 */
export function PriceDetailsWithoutPromo(props: PanelProps) {
  const panel = usePricePanel(props);
  const code = panel.currency?.code || globalThis.appSettings.DefaultCurrency;
  return (
    <CheckoutBlock
      title={`${globalThis.iLn.PaymentResources.PriceDetails} (${code})`}
      style={styles.content}
      testID="price-details"
    >
      <PriceMatchNotice panel={panel} />
      {panel.showIRTop && <PointsBlock panel={panel} />}
      <PriceBreakup panel={panel} />
      <AgencyFeeRow panel={panel} />
      <ServiceRows panel={panel} />
      <SeatRows panel={panel} />
      <HotelRow panel={panel} />
      <BagRows panel={panel} />
      <AddOnsAfterPoints panel={panel} />
      <ProtectionRow panel={panel} />
      {!panel.showIRTop && <PointsBlock panel={panel} />}
      <PointsDiscountRow panel={panel} />
      <SubtotalRows panel={panel} />
      <AppliedCode onRemove={resetCongratulation} />
      <PayWithCredit panel={panel} />
      <TotalRow total={panel.ledger.total} />
      {props.payLater?.(panel.ledger.due)}
      <PointsEarnedRow panel={panel} />
      <PriceDetailsFooterMessage panel={panel} />
    </CheckoutBlock>
  );
}

export default PriceDetailsWithoutPromo;

const styles = StyleSheet.create({ content: { paddingHorizontal: 12 } });
