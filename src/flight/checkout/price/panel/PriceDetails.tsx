import { StyleSheet, View } from 'react-native';
import { CheckoutBlock } from '../../frame/CheckoutBlock';
import { CarRows } from './CarRows';
import { AddOnsAfterPoints, AgencyFeeRow, BagRows, HotelRow, ProtectionRow, SeatRows } from './ExtraRows';
import { PointsDiscountRow, PointsEarnedRow } from './PointsRows';
import { PriceBreakup } from './PriceBreakup';
import { PriceDetailsFooterMessage } from './PriceFooter';
import { SumRow } from './PriceRow';
import type { PanelProps, SelectedCar } from './panelProps';
import { places } from './places';
import { ServiceRows } from './ServiceRows';
import { PayWithCredit, PriceMatchNotice, SubtotalRows, TotalRow } from './TotalRows';
import { type PricePanel, usePricePanel } from './usePricePanel';
import { usePromoHost } from './usePromoHost';

type PriceDetailsProps = PanelProps & {
  onSignIn?: () => void;
  handleScrollToPromoRef?: () => void;
  /** The payment page's rental car, and how it is taken out again. */
  selectedCarDetails?: SelectedCar | null;
  onRemoveCarPress?: () => void;
  isHotelSelected?: boolean;
};

/** Where the block stands in which points pay for add-ons. */
export function PointsBlock({ panel }: { panel: PricePanel }) {
  const { InstantRedemptionAncillaries } = places;
  if (!panel.isPointsBlockShown || !InstantRedemptionAncillaries) return null;
  return (
    <InstantRedemptionAncillaries
      optionalServices={panel.pointsServices}
      showIRTop={panel.showIRTop}
      isCcdOnApps={Boolean(panel.isCcdOnApps)}
    />
  );
}

/** What a lender would ask for the total. */
export function PayLater({ panel }: { panel: PricePanel }) {
  const { AffirmView, PayBrightView } = places;
  const { due } = panel.ledger;
  if (panel.showAffirmView === 'affirm' && AffirmView) return <AffirmView amount={due * 100} isReviewPage />;
  if (panel.showAffirmView === 'paybright' && PayBrightView) {
    return <PayBrightView amount={due} isReviewPage />;
  }
  return null;
}

type WithCar = { panel: PricePanel; car: SelectedCar; isHotelSelected?: boolean };

/** With a car, a part is paid now and a part at the desk. */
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

function PromoEntry({ panel, host }: { panel: PricePanel; host: ReturnType<typeof usePromoHost> }) {
  const { PromoCode } = places;
  const { totalPrice, totalPriceWithDisount } = panel.prices;
  return PromoCode ? (
    <PromoCode
      host={host}
      showSuccessMessage={totalPrice > totalPriceWithDisount}
      isCcdOnApps={Boolean(panel.isCcdOnApps)}
      isRevampSection={false}
      isRecommended={false}
    />
  ) : null;
}

/** What the traveller pays, line by line, with the entry of codes and the total. */
export function PriceDetails(props: PriceDetailsProps) {
  const { selectedCarDetails: car, isHotelSelected, onSignIn, handleScrollToPromoRef } = props;
  const panel = usePricePanel(props, Boolean(places.InstantRedemptionAncillaries));
  const host = usePromoHost();
  const { AlternateCoupon } = places;
  const { PriceDetails: title, SubTotalPrice } = globalThis.iLn.PaymentResources;
  const code = ` (${panel.currency.code})`;
  return (
    <>
      {host.showAlternateCode && AlternateCoupon && (
        <AlternateCoupon host={host} {...{ onSignIn, handleScrollToPromoRef }} />
      )}
      <CheckoutBlock title={title + code} style={styles.content} testID="price-details">
        {!panel.isCcdOnApps && <PriceMatchNotice panel={panel} />}
        {panel.showIRTop && <PointsBlock panel={panel} />}
        <PriceBreakup panel={panel} hasCar={Boolean(car)} />
        <AgencyFeeRow panel={panel} />
        <ServiceRows panel={panel} />
        <SeatRows panel={panel} />
        {car && <SumRow label={SubTotalPrice + code} value={panel.ledger.flight} isBold />}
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
            <PromoEntry panel={panel} host={host} />
          </View>
        )}
        <PayWithCredit panel={panel} />
        {car && <CarTotals panel={panel} car={car} isHotelSelected={isHotelSelected} />}
        <TotalRow total={panel.ledger.total} />
        <PayLater panel={panel} />
        <PointsEarnedRow panel={panel} />
        <PriceDetailsFooterMessage panel={panel} />
      </CheckoutBlock>
    </>
  );
}

export default PriceDetails;

const styles = StyleSheet.create({ content: { paddingHorizontal: 12 } });
