import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { Button } from '../../../../kit/controls/Button';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import { BaggageType } from '../../../domain/baggage/baggageKinds';
import { hasAllExtraBaggagesPurchased } from '../../../domain/baggage/bagsOnSale';
import type { getModifiedBaggageListDetails } from '../../../domain/baggage/includedBags';
import {
  getBaggagePurchaseEnabledSelector,
  getLoggedEventsSelector,
  getPurchasesAndRecommendatiosAllowed,
} from '../../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../../domain/state/tripsState';
import { AncillaryPurchaseSourceOnApp } from '../../../domain/vocabulary/additionalServices';
import { getBaggageDataSelector } from '../../../services/baggage/baggageSelectors';
import { updateLoggedEvents } from '../../../services/confirmation/confirmationActions';
import { useTripsSelector } from '../../../shell/store/hooks';
import type { TripTypeName } from '../detailsRecords';
import type { OnViewBaggage } from './FlightDetails';
import { TripsTabBaggageIcon } from './flightIcons';

type BaggageAncillariesV2Props = {
  baggageList: ReturnType<typeof getModifiedBaggageListDetails>;
  tripType?: TripTypeName;
  onViewBaggage?: OnViewBaggage;
};

/** Returns whether more bags can be bought for the open booking. Logs this once each time the booking is opened. */
function useBagOffer(tripType?: TripTypeName): boolean {
  const isEnabled = useTripsSelector(getBaggagePurchaseEnabledSelector);
  const isAllowed = useTripsSelector(getPurchasesAndRecommendatiosAllowed);
  const answer = useTripsSelector(getBaggageDataSelector);
  const canAdd = Boolean(
    isEnabled &&
      isAllowed &&
      answer?.IsBaggageAvailable &&
      tripType === 'UPCOMING' &&
      !hasAllExtraBaggagesPurchased(answer),
  );
  useEffect(() => {
    const event = EventNames.TRIPS_TAB_ADD_BAGGAGE_BUTTON_SHOWN;
    const logged = getLoggedEventsSelector(tripsState()) ?? [];
    if (!canAdd || logged.includes(event)) return;
    logEvent(event);
    dispatchTrips(updateLoggedEvents([...logged, event]));
  }, [canAdd]);
  return canAdd;
}

/** Shows the bags that a flight's fare mentions, and a button to add more. */
export function BaggageAncillariesV2({ baggageList, tripType, onViewBaggage }: BaggageAncillariesV2Props) {
  const { Text, Button: button } = useKitColors();
  const canAdd = useBagOffer(tripType);
  const texts = globalThis.iLn.SelfServeResources;
  if (!baggageList.length) return null;
  const titles: Readonly<Record<string, string>> = {
    [BaggageType.PERSONAL_ITEMS]: texts.PersonalItemRow,
    [BaggageType.CARRYON_BAG]: texts.CarryOnBagRow,
    [BaggageType.CHECKED_BAG]: texts.CheckedBagRow,
  };
  const add = () => {
    onViewBaggage?.({ source: AncillaryPurchaseSourceOnApp.TRIPS_TAB });
    logEvent(EventNames.TRIPS_TAB_ADD_BAGGAGE_BUTTON_CLICKED);
  };
  return (
    <View style={styles.row}>
      {baggageList.map(({ id, type, isIncluded }, index) => (
        <View
          key={id}
          style={styles.bag}
          accessible
          accessibilityLabel={`${titles[type]}, ${isIncluded ? texts.ItemIncluded : texts.ItemNotIncluded}`}
          testID={`baggage-ancillary-${index}`}
        >
          <TripsTabBaggageIcon type={type} isIncluded={isIncluded} />
          <ResponsiveText style={[styles.title, { color: Text.Secondary }]}>{titles[type]}</ResponsiveText>
        </View>
      ))}
      {canAdd && (
        <Button
          type="CLEAR"
          haptics
          onPress={add}
          containerStyle={styles.add}
          accessibilityLabel={texts.BagsTabTitleWhenPurchasable}
          testID="trips-tab-add-baggage"
        >
          <View style={[styles.addBox, { borderColor: button.Tertiary }]}>
            <ResponsiveText style={[styles.addText, { color: button.Tertiary }]}>
              {texts.TripsTabBaggageNudgeButton}
            </ResponsiveText>
          </View>
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: normalizeWidth(8),
    paddingHorizontal: normalizeWidth(12),
  },
  bag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: normalizeHeight(12),
    paddingHorizontal: 2,
  },
  title: { fontSize: 11, fontWeight: '400' },
  // Touch target, larger than the visible button.
  add: { minHeight: 44, minWidth: 44, marginLeft: 'auto' },
  addBox: {
    paddingHorizontal: normalizeWidth(10),
    paddingVertical: normalizeHeight(4),
    borderWidth: 1,
    borderRadius: 4,
  },
  addText: { fontSize: 11, lineHeight: 13, fontWeight: '700', textAlign: 'center' },
});
