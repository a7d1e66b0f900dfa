import { Text, View } from 'react-native';
import { CANADIAN_PORTAL } from '../../../../common/tables/portals';
import { withColon } from '../../../../common/text/withColon';
import { useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { service } from '../../../config/appServices';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectBaggage, selectPayment, selectSeatMap } from '../../../store/payment/paymentSelectors';
import { PageLink } from '../../../ui/PageLink';
import { Alert } from '../../../ui/uiUtils';
import { clearBaggageSelections } from '../../extras/baggageChoice';
import { isAnyChosen, segmentWithBags } from '../../extras/bagRules';
import { serviceProduct } from '../points/payableWithPoints';
import { renderTitle } from './extraRowRules';
import { InfoMark, InfoPopover } from './InfoPopover';
import { Amount, PriceRow, RemoveCross, SumRow, sheet } from './PriceRow';
import type { PricePanel } from './usePricePanel';

type RowProps = { panel: PricePanel };
const texts = () => globalThis.iLn.PaymentResources;
const isCanadian = () => globalThis.PORTAL_ID === CANADIAN_PORTAL;

export function AgencyFeeRow({ panel }: RowProps) {
  const styles = sheet(useColors());
  const { agencyFee } = panel.prices.flightPrice;
  const { total } = panel.travelers;
  if (agencyFee < 0) return null;
  const count = total === 1 ? '' : `${total} x`;
  const { ServiceFeeUrl } = globalThis.torvikSetting.LinkSettings;
  const label = isCanadian() ? (
    <Text style={styles.text}>
      {count && `${count} `}
      <PageLink text={texts().AgencyFees.trim()} address={ServiceFeeUrl} title={texts().ServiceFeesPage} />
    </Text>
  ) : (
    `${count}${texts().AgencyFees}`.trimStart()
  );
  return (
    <PriceRow
      panel={panel}
      label={label}
      unit={panel.layout.hasUnitColumn && agencyFee / total}
      total={agencyFee}
    />
  );
}

/** Row for an extra with a single amount for the whole party. */
function ExtraRow({ panel, label, amount }: RowProps & { label: React.ReactNode; amount: number }) {
  const { hasTaxColumn, isCompact } = panel.layout;
  return (
    <PriceRow
      panel={panel}
      label={label}
      unit={!isCompact && amount}
      middle={hasTaxColumn && texts().Minus}
      total={amount}
    />
  );
}

const removeLabel = (title: string) => `${withColon(texts().Remove)} ${title}`;

/** True while the fare is being verified, when it is not yet known which extras are offered. */
const useIsVerifying = () =>
  useAppSelector((state) => selectPayment(state).verificationStatus === 'INPROGRESS');

/** Removes the selected seats. Shown only if there is no seat map to do so, and none is loading. */
function RemoveSeats() {
  const dispatch = useAppDispatch();
  const { SeatMapsList, hideSeatMap, isSeatMapLoadCompleted } = useAppSelector(selectSeatMap);
  const isLoading = useIsVerifying() || (hideSeatMap && !isSeatMapLoadCompleted);
  if (isLoading || SeatMapsList.length > 0) return null;
  return (
    <RemoveCross label={removeLabel(texts().Seats)} onPress={() => void dispatch(service('clearSeats')())} />
  );
}

export function SeatRows({ panel }: RowProps) {
  const styles = sheet(useColors());
  const { totalPrice, seatPrice, esaFee } = panel.prices.seatPrice;
  if (!(totalPrice > 0)) return null;
  const { Seats, SeatAssignmentFee, SelectSeatFaster } = texts();
  const feeLabel = (
    <PressArea style={[styles.inLine, { minHeight: 44 }]} onPress={() => Alert.alert('', SelectSeatFaster)}>
      <Text style={[styles.text, { flexShrink: 1 }]}>{SeatAssignmentFee}</Text>
      <InfoMark />
    </PressArea>
  );
  const seats = (
    <View style={styles.inLine}>
      <Text style={[styles.text, { flexShrink: 1 }]}>{Seats}</Text>
      {!panel.isCcdOnApps && <RemoveSeats />}
    </View>
  );
  return (
    <>
      <ExtraRow panel={panel} label={seats} amount={seatPrice} />
      <ExtraRow panel={panel} label={feeLabel} amount={esaFee} />
    </>
  );
}

export function HotelRow({ panel }: RowProps) {
  const { totalPriceHotel } = panel.prices.hotelPrice;
  return totalPriceHotel > 0 ? <SumRow label={texts().HotelPrice} value={totalPriceHotel} /> : null;
}

/**
 * Removes the selected bags. Shown only if the bags tile can't do so, because the current offer lacks them or failed to
 * load.
 */
function RemoveBags() {
  const dispatch = useAppDispatch();
  const offer = useAppSelector(selectBaggage).baggageData ?? [];
  if (useIsVerifying() || (segmentWithBags(offer) && isAnyChosen(offer))) return null;
  return (
    <RemoveCross
      label={removeLabel(texts().Baggage)}
      onPress={() => void dispatch(clearBaggageSelections())}
    />
  );
}

export function BagRows({ panel }: RowProps) {
  const styles = sheet(useColors());
  const { price, baggageFee } = panel.prices.baggagePrice;
  if (!(price > 0)) return null;
  const { Baggage, BaggageServiceFee } = texts();
  const label = (text: string) => (
    <Text style={[isCanadian() ? styles.smallLabel : styles.text, { flexShrink: 1 }]}>{text}</Text>
  );
  const bags = (
    <View style={styles.inLine}>
      {label(Baggage)}
      {!panel.isCcdOnApps && <RemoveBags />}
    </View>
  );
  return (
    <>
      <ExtraRow panel={panel} label={bags} amount={price} />
      <ExtraRow panel={panel} label={label(BaggageServiceFee)} amount={baggageFee} />
    </>
  );
}

/**
 * Rows for the selected add-ons that are sold in the points block. If points pay for a part of one, its row shows the
 * full price struck through and the amount that remains.
 */
export function AddOnsAfterPoints({ panel }: RowProps) {
  const styles = sheet(useColors());
  const { textFaint } = useColors();
  if (!panel.showIRTop || panel.isCcdOnApps) return null;
  const { redeemAmount } = panel.prices.irPrice;
  return panel.pointsServices
    .filter((service) => service.Selected && !panel.services.includes(service))
    .map(({ ServiceType, TotalAmount }) => {
      const paid = redeemAmount?.[serviceProduct(ServiceType)] ?? 0;
      if (!paid) return <SumRow key={ServiceType} label={renderTitle(ServiceType)} value={TotalAmount} />;
      const label = (
        <View style={[styles.inLine, { justifyContent: 'space-between' }]}>
          <Text style={styles.text}>{renderTitle(ServiceType)}</Text>
          <View style={{ opacity: 0.8 }}>
            <Amount value={TotalAmount} color={textFaint} isStruck />
          </View>
        </View>
      );
      return <SumRow key={ServiceType} label={label} value={TotalAmount - paid} />;
    });
}

export function ProtectionRow({ panel }: RowProps) {
  const styles = sheet(useColors());
  const { pellmoraPrice } = panel.prices;
  if (!(pellmoraPrice > 0)) return null;
  const { total, lapInfants } = panel.travelers;
  const count = total - lapInfants;
  const label = (
    <View style={styles.inLine}>
      <Text style={styles.text}>{`${count > 1 ? `${count} x ` : ''}Pellmora `}</Text>
      {lapInfants > 0 && <InfoPopover text={texts().LapInfantsCovered} />}
    </View>
  );
  return <SumRow label={label} value={pellmoraPrice} />;
}
