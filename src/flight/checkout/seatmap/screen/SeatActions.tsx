/*
 * Draws the area below the seat map and works out from the store which notes, prices and button
 * texts apply. Two exported helpers search the contract and the cabin, and their results steer the
 * price summary and the note on free seats. Moving on, clearing and opening the prompt are
 * functions of `page`, so this component changes no seats by itself. It also renders the prompt
 * when `page.modalInfo` asks for it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { themed, useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { hasCode } from '../../../config/helpers/codes';
import { useAppSelector } from '../../../store/hooks';
import { selectContract, selectSeatMap, selectUpsell } from '../../../store/payment/paymentSelectors';
import type { SeatMap } from '../../../store/payment/seatRecords';
import type { Contract } from '../../../store/types';
import { commonStyles } from '../../../ui/styles/commonStyles';
import { offersNothingFurther, upgradeBannerApplicable } from '../flightsWithSeats';
import { SeatMapFooter } from './ClearSeatsPrompt';
import { SeatFeeNote, SeatMapLegends } from './SeatMapLegends';
import { SeatPriceSummary } from './SeatPriceSummary';
import type { SeatPage } from './useSeatPage';

const texts = () => globalThis.iLn.PaymentResources;

/**
 * One flight with the code B6 on one of the trips is enough, so a mixed journey counts too.
 * Without a contract the result is false.
 */
export const isJetBlue = (contract: Contract | null): boolean =>
  Boolean(
    contract?.trips.some(({ ListOfFlight }) => ListOfFlight.some(({ AirlineCode }) => AirlineCode === 'B6')),
  );

/**
 * The contract is checked first, so the rows are searched only for a matching journey. One base
 * price of exactly 0 for one traveller is enough. A seat with an empty price list, as `readCabin`
 * leaves it for a taken seat, does not match.
 */
export const checkJetBlueFreeSeatsAvailable = (contract: Contract | null, seatmap: SeatMap | null): boolean =>
  isJetBlue(contract) &&
  Boolean(
    seatmap?.SeatRows.some(({ Seats }) =>
      Seats.some(({ SeatPaxPriceDetails }) =>
        SeatPaxPriceDetails?.some(({ SeatPriceDetail }) => SeatPriceDetail.BasePrice === 0),
      ),
    ),
  );

/** Area below the map: the price, the buttons and, unless text is large, the legend. */
export function SeatActions({ page }: { page: SeatPage }) {
  const colors = useColors();
  const styles = footerStyles(colors);
  const isCrowded = useIsCrowded();
  const seats = useAppSelector(selectSeatMap);
  const contract = useAppSelector(selectContract);
  const { isFareUpgraded } = useAppSelector(selectUpsell);
  const { seatPriceSummary, currSegment, totalSegments, seatMapSegment } = seats;
  // Decides both the text of the main button and the second argument of `next`, so what the button
  // says agrees with what it asks for.
  const isNothingLeft = offersNothingFurther(seats);
  // The legend and the fee note are about single seats, so they are left out when only a type of
  // seat can be chosen.
  const hasSeats = seats.anySeatAvailableToBook && !seats.isGeneric;
  // The note needs all three conditions, so it disappears once the fare is upgraded, even if the
  // flight is one that called for an upgrade.
  const isUpgradeNeeded =
    !seats.enableSeatSelection && !isFareUpgraded && upgradeBannerApplicable(seatMapSegment);
  // The cheap checks come first, so the seats are searched only while the details are open and the
  // code is set.
  const isFreeNoteShown =
    page.expandDetails && hasCode('jbfree') && checkJetBlueFreeSeatsAvailable(contract, seats.seatmap);
  // A missing summary and a count of 0 are treated alike: there is nothing to clear, so the button
  // is dimmed and disabled.
  const isEmpty = !seatPriceSummary?.TotalSeatSelected;
  // Flights count from 0, so with 3 flights the last is number 2. The button can ask for
  // confirmation earlier if the remaining flights offer nothing. On the last flight it still
  // passes the next number, here 3, which is past the end of the list.
  const isLast = currSegment >= totalSegments - 1 || isNothingLeft;
  return (
    <SafeAreaView edges={['bottom']} style={styles.footer}>
      {isUpgradeNeeded && <Text style={styles.note}>{texts().SeatSelectionNeedsUpgrade}</Text>}
      {!isCrowded && hasSeats && (
        <View style={styles.fee}>
          <SeatFeeNote />
        </View>
      )}
      <View style={styles.details}>
        {!isCrowded && hasSeats && <SeatMapLegends />}
        {seatPriceSummary && (
          <SeatPriceSummary
            seatPriceSummary={seatPriceSummary}
            expandDetails={page.expandDetails}
            toggleDetails={page.toggleDetails}
            isB6={isJetBlue(contract)}
          />
        )}
      </View>
      {isFreeNoteShown && <Text style={styles.note}>{texts().JBFreeTxt}</Text>}
      <View style={styles.actions}>
        <PressArea
          style={[styles.clear, isEmpty && styles.off]}
          disabled={isEmpty}
          onPress={page.openClearAllPrompt}
          testID="clear-all-seats"
        >
          <Text style={styles.clearText}>{texts().ClearAll}</Text>
        </PressArea>
        <PressArea
          // A new button for each flight, so that the second tap of a double tap cannot skip the next flight.
          key={currSegment}
          style={[styles.main, { backgroundColor: colors.action }]}
          disabled={seats.showNextButtonLoader}
          aria-busy={seats.showNextButtonLoader}
          onPress={() => page.next(currSegment + 1, isNothingLeft)}
          testID="next-flight"
        >
          <Text style={commonStyles.button}>{isLast ? texts().Confirm : texts().NextFlights}</Text>
        </PressArea>
      </View>
      {page.modalInfo?.type === 'confirmAction' && (
        <SeatMapFooter clearSeatData={page.clearSeatData} closeModal={page.closeModal} />
      )}
    </SafeAreaView>
  );
}

/**
 * `clear` and `main` share the row in a ratio of 1 to 2, so the main button takes two thirds of
 * the width.
 */
const footerStyles = themed((colors) =>
  StyleSheet.create({
    footer: { backgroundColor: colors.card, borderTopWidth: 1, borderTopColor: colors.border },
    note: { fontSize: 12, lineHeight: 16, color: colors.textSoft, paddingHorizontal: 12, paddingTop: 6 },
    fee: { paddingHorizontal: 12, paddingTop: 6 },
    details: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: 12,
      paddingVertical: 6,
      gap: 10,
    },
    actions: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: colors.border },
    clear: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
    off: { opacity: 0.6 },
    clearText: { fontSize: 15, textAlign: 'center', color: colors.link },
    main: { flex: 2, minHeight: 48, justifyContent: 'center' },
  }),
);
