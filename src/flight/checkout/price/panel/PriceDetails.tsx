import { StyleSheet, View } from 'react-native';
import { CheckoutBlock } from '../../CheckoutBlock';
import { InstantRedemptionAncillaries } from '../points/PointsForExtras';
import { AppliedCode } from '../promo/AppliedCode';
import { PromoCode } from '../promo/PromoCode';
import { AlternateCoupon } from '../promo/RefusedCode';
import { usePromoHost } from '../promo/usePromoHost';
import { CarRows } from './CarRows';
import { AddOnsAfterPoints, AgencyFeeRow, BagRows, HotelRow, ProtectionRow, SeatRows } from './ExtraRows';
import { PointsDiscountRow, PointsEarnedRow } from './PointsRows';
import { PriceBreakup } from './PriceBreakup';
import { PriceDetailsFooterMessage } from './PriceFooter';
import { SumRow } from './PriceRow';
import type { PanelProps, SelectedCar } from './panelProps';
import { ServiceRows } from './ServiceRows';
import { DiscountRow, PayWithCredit, PriceMatchNotice, SubtotalRows, TotalRow } from './TotalRows';
import { type PricePanel, usePricePanel } from './usePricePanel';

type PriceDetailsProps = PanelProps & {
  onSignIn?: () => void;
  handleScrollToPromoRef?: () => void;
  selectedCarDetails?: SelectedCar | null;
  onRemoveCarPress?: () => void;
  isHotelSelected?: boolean;
};

/** Block in which points can pay for add-ons. */
export const PointsBlock = ({ panel }: { panel: PricePanel }) =>
  panel.isPointsBlockShown && (
    <InstantRedemptionAncillaries
      optionalServices={panel.pointsServices}
      showIRTop={panel.showIRTop}
      isCcdOnApps={panel.isCcdOnApps}
    />
  );

type WithCar = { panel: PricePanel; car: SelectedCar; isHotelSelected?: boolean };

function CarTotals({ panel, car, isHotelSelected }: WithCar) {
  const { PayNow, PayAtRentaldesk } = globalThis.iLn.PaymentResources;
  const { flightAndCarNow, carDesk } = panel.ledger;
  return car ? (
    <>
      {!isHotelSelected && (
        <SumRow label={`${PayNow} (${panel.currency.code})`} value={flightAndCarNow} isBold />
      )}
      {carDesk > 0 && <SumRow label={PayAtRentaldesk} value={carDesk} isBold />}
    </>
  ) : null;
}

export function PriceDetails(props: PriceDetailsProps) {
  const { selectedCarDetails: car, isHotelSelected, onSignIn, handleScrollToPromoRef } = props;
  const panel = usePricePanel(props);
  const host = usePromoHost();
  const { PriceDetails: title, SubTotalPrice } = globalThis.iLn.PaymentResources;
  const code = ` (${panel.currency.code})`;
  return (
    <>
      {host.showAlternateCode && <AlternateCoupon host={host} {...{ onSignIn, handleScrollToPromoRef }} />}
      <CheckoutBlock title={title + code} style={styles.content} testID="price-details">
        {!panel.isCcdOnApps && <PriceMatchNotice panel={panel} />}
        {panel.showIRTop && <PointsBlock panel={panel} />}
        <PriceBreakup panel={panel} hasCar={Boolean(car)} />
        <AgencyFeeRow panel={panel} />
        <ServiceRows panel={panel} />
        <SeatRows panel={panel} />
        {car && (
          <View>
            <PointsDiscountRow panel={panel} />
            <DiscountRow panel={panel} />
            {/* Not removable: with a car there is no field to enter the code again. */}
            <AppliedCode isReadOnly />
            <SumRow label={SubTotalPrice + code} value={panel.ledger.flight} isBold />
          </View>
        )}
        <HotelRow panel={panel} />
        {car && <CarRows panel={panel} car={car} onRemove={props.onRemoveCarPress} />}
        <BagRows panel={panel} />
        <AddOnsAfterPoints panel={panel} />
        <ProtectionRow panel={panel} />
        {!panel.showIRTop && <PointsBlock panel={panel} />}
        {!car && (
          <View>
            <PointsDiscountRow panel={panel} />
            <SubtotalRows panel={panel} />
            <PromoCode host={host} isCcdOnApps={panel.isCcdOnApps} />
          </View>
        )}
        <PayWithCredit panel={panel} />
        {car && <CarTotals panel={panel} car={car} isHotelSelected={isHotelSelected} />}
        <TotalRow total={panel.ledger.total} />
        {props.payLater?.(panel.ledger.due)}
        <PointsEarnedRow panel={panel} />
        <PriceDetailsFooterMessage panel={panel} />
      </CheckoutBlock>
    </>
  );
}

export default PriceDetails;

const styles = StyleSheet.create({ content: { paddingHorizontal: 12 } });
