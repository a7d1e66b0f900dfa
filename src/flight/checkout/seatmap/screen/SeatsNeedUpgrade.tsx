import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { UPGRADED_FOR_SEATS } from '../../../config/upgradingAirlines';
import { useAppSelector } from '../../../store/hooks';
import { selectPayment, selectSeatMap, selectUpsell } from '../../../store/payment/paymentSelectors';
import type { UpsellInfo } from '../../../store/payment/records';
import type { SeatMapData } from '../../../store/payment/seatMapData';
import { selectCurrency } from '../../../store/session';
import type { Criteria } from '../../../store/types';
import { writePrice } from '../../../ui/Currency';
import { commonStyles } from '../../../ui/styles/commonStyles';
import { isPricedEachWay } from '../../review/upgrades/upgradeRules';
import { isSpecificAirLine, offersNothingFurther } from '../flightsWithSeats';
import type { SeatPage } from './useSeatPage';

const texts = () => globalThis.iLn.PaymentResources;

const countPayingTravelers = (criteria: Criteria | null | undefined): number => {
  const { Total = 0, lapInfants = 0 } = criteria?.numTravelers ?? {};
  return Math.max(Total - lapInfants, 1);
};

export const GetBrandname = (upsellInfo: UpsellInfo | null): string =>
  upsellInfo?.FareFamilies?.[0]?.fareFamily ?? '';

/** Returns the price of the upgrade per traveller, or per traveller and way. */
export function upgarededAmount(
  upsellInfo: UpsellInfo | null,
  criteria: Criteria | null | undefined,
  isEachWay: boolean,
): number {
  const price =
    upsellInfo?.ClientUpsellDetails?.[0]?.UpgradePrice ?? upsellInfo?.FareFamilies?.[0]?.DisplayPrice;
  return (Number(price) || 0) / countPayingTravelers(criteria) / (isEachWay ? 2 : 1);
}

function textAfterPrice(isEachWay: boolean, isForMany: boolean): string {
  const { PickYourSeats, PickYourSeatsEachWay, PickYourSeatsPerPerson, PickYourSeatsBoth } = texts();
  if (isEachWay) return isForMany ? PickYourSeatsBoth : PickYourSeatsEachWay;
  return isForMany ? PickYourSeatsPerPerson : PickYourSeats;
}

export function isUpgradeOffered({ seatMapSegment: segment }: Pick<SeatMapData, 'seatMapSegment'>): boolean {
  return (
    Boolean(segment?.IsPrebooking && segment.IsFlightUpgradable && !segment.IsUpgradedToUpperClass) &&
    isSpecificAirLine(segment, UPGRADED_FOR_SEATS)
  );
}

function Offer({ page, onDecline }: { page: SeatPage; onDecline: () => void }) {
  const colors = useColors();
  const styles = upgradeStyles(colors);
  const { criteria } = useAppSelector(selectPayment);
  const isEachWay = useAppSelector(isPricedEachWay);
  const { upsellInfo } = useAppSelector(selectUpsell);
  const { currSegment, totalSegments } = useAppSelector(selectSeatMap);
  const currency = useAppSelector(selectCurrency);
  const [isUpgrading, setUpgrading] = useState(false);
  const brand = GetBrandname(upsellInfo);
  const amount = writePrice(upgarededAmount(upsellInfo, criteria, isEachWay), currency);
  const upgrade = async () => {
    setUpgrading(true);
    await page.UpsellFromSeatMap(1, true, brand);
    setUpgrading(false);
  };
  return (
    <View style={styles.box}>
      <Text accessibilityRole="header" style={[styles.text, styles.bold]}>
        {texts().UpgradeForSeatSelection}
      </Text>
      <Text style={styles.text}>{texts().FlightSeatselection}</Text>
      <Text style={styles.text}>
        {`${texts().UpgradeNow} `}
        <Text style={styles.bold}>{brand}</Text>
        {` ${texts().ForJust} `}
        <Text style={styles.bold}>{amount}</Text>
        {textAfterPrice(isEachWay, countPayingTravelers(criteria) > 1)}
      </Text>
      <PressArea
        style={[styles.button, { backgroundColor: colors.action }]}
        onPress={() => void upgrade()}
        disabled={isUpgrading}
        aria-busy={isUpgrading}
        testID="upgrade-for-seats"
      >
        <Text style={commonStyles.button}>{texts().Upgrade}</Text>
      </PressArea>
      <PressArea style={styles.link} onPress={onDecline}>
        <Text style={styles.linkText}>
          {currSegment < totalSegments - 1 ? texts().DeclineUpgradeNext : texts().DeclineUpgrade}
        </Text>
      </PressArea>
    </View>
  );
}

/** Shown instead of the map if a flight has no seats to choose. Explains why, and offers an upgrade if that helps. */
export function UpgradeSection({ page }: { page: SeatPage }) {
  const colors = useColors();
  const styles = upgradeStyles(colors);
  const seats = useAppSelector(selectSeatMap);
  const { isFareUpgraded, isSeatUpsell, upsellInfo } = useAppSelector(selectUpsell);
  const { currSegment, totalSegments } = seats;
  const next = () => page.next(currSegment + 1, offersNothingFurther(seats), true);
  // Sometimes the whole fare has no seat maps, but a better brand has.
  const isOfferedForTrip = isSeatUpsell && Boolean(GetBrandname(upsellInfo));
  const isOfferedForFlight = !seats.isGeneric && !seats.enableSeatSelection && isUpgradeOffered(seats);
  const hasOffer = !isFareUpgraded && (isOfferedForTrip || isOfferedForFlight);
  const nextLabel = totalSegments ? texts().NextFlight : texts().ContinuetoFinalStep;
  return (
    <ScrollView style={[styles.area, { backgroundColor: colors.page }]}>
      {hasOffer ? (
        <Offer page={page} onDecline={next} />
      ) : (
        <View style={styles.box}>
          <Text accessibilityRole="header" style={[styles.text, styles.bold]}>
            {texts().SelectSeat}
          </Text>
          <Text style={styles.text}>{texts().SelectSeatCheckIn}</Text>
          {(!totalSegments || currSegment < totalSegments - 1) && (
            <PressArea style={styles.link} onPress={next}>
              <Text style={styles.nextText}>{nextLabel}</Text>
            </PressArea>
          )}
        </View>
      )}
    </ScrollView>
  );
}

const upgradeStyles = themed((colors) =>
  StyleSheet.create({
    area: { flex: 1 },
    box: { margin: 20, padding: 16, borderRadius: 5, backgroundColor: colors.card, gap: 10 },
    text: { fontSize: 15, lineHeight: 21, textAlign: 'center', color: colors.text },
    bold: { fontWeight: 'bold' },
    button: { borderRadius: 4, marginTop: 6 },
    link: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    linkText: { fontSize: 14, color: colors.link, textDecorationLine: 'underline' },
    nextText: { fontSize: 18, fontWeight: '500', color: colors.link },
  }),
);
