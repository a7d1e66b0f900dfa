/*
 * Draws the first check-in page in one of three forms: a loader, a card with the price, or a
 * notice that check-in is not on sale. Store switches, the availability answer and the check-in
 * state together decide whether it can be bought. The newer layout replaces the card with
 * BoardingPassUnavailable when it cannot, while the older one keeps a disabled card and adds a
 * message. A press on the card is logged first and then handed to the parent through
 * onButtonPress.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Loader } from '../../../kit/pictures/LoadingScreen';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import {
  getModifiedAncillaryData,
  getModifiedAncillaryDataV2,
} from '../../domain/ancillaries/shownAncillaries';
import { getBoardingPassPrice, isBoardingPassPriceKnown } from '../../domain/boardingPass/availability';
import type { BoardingPassAvailability } from '../../domain/records/boardingPassAnswers';
import { getBoardingPassPurchaseEnabledSelector } from '../../domain/state/tripsSelectors';
import { AdditionalServiceType } from '../../domain/vocabulary/additionalServices';
import { TripType } from '../../domain/vocabulary/bookingKinds';
import type { BoardingPassStateType } from '../../domain/vocabulary/tripOptions';
import { getAncillariesSelector } from '../../services/ancillaries/ancillarySelectors';
import { getBoardingPassAvailabilityLoaderSelector } from '../../services/boardingPass/boardingPassSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import { AncillaryCard } from '../addOns/card/AncillaryCard';
import { AncillaryCardV2 } from '../addOns/card/NewerAncillaryCard';
import type { TabProps } from '../details/detailsRecords';
import { BoardingPassUnavailable } from './BoardingPassUnavailable';
import type { PassLog } from './passLog';

const CHECK_IN = AdditionalServiceType.Automated_CheckIn;

type BoardingPassFrontProps = Pick<
  TabProps,
  'trip' | 'tripDetails' | 'tripType' | 'showDisclaimer' | 'showSnackbar'
> & {
  guid: string;
  boardingPassAvailability?: BoardingPassAvailability | null;
  /**
   * Has the same effect as the availability loader flag in the store: either one alone replaces
   * the page with the loader.
   */
  boardingPassLoader?: boolean;
  boardingPassState: BoardingPassStateType;
  isNewer: boolean;
  fromNotification?: boolean;
  log: PassLog;
  /** Starts the check-in. */
  onButtonPress: (serviceTypeCode: number) => void;
};

/** Offers check-in with its price, or says what to do if it is not on sale. */
export function BoardingPassFront({ guid, isNewer, log, ...props }: BoardingPassFrontProps) {
  const styles = sheet(useKitColors());
  const { boardingPassState, fromNotification, tripDetails } = props;
  const isAvailabilityLoading = useTripsSelector(getBoardingPassAvailabilityLoaderSelector);
  const isPurchaseEnabled = useTripsSelector(getBoardingPassPurchaseEnabledSelector);
  const ancillaries = useTripsSelector(getAncillariesSelector);
  // The initializer runs on the first render only, so the card's content stays as it was when the
  // page was mounted, even if the ancillaries in the store change later.
  const [content] = useState(() =>
    (isNewer ? getModifiedAncillaryDataV2 : getModifiedAncillaryData)(CHECK_IN, ancillaries),
  );
  const boardingPassPrice = getBoardingPassPrice(props.boardingPassAvailability);

  // biome-ignore lint/correctness/useExhaustiveDependencies: logged once for each offer
  useEffect(() => {
    // The state is a dependency of the effect, so an offer that becomes applicable after the page
    // has opened is still logged. The older layout logs nothing here.
    if (isNewer && boardingPassState === 'APPLICABLE')
      log('BOARDING_PASS_PURCHASABLE_SECTION_DISPLAYED', { guid });
  }, [boardingPassState, fromNotification, guid]);

  // This early return has to stay below all the hooks, since React needs the same hooks to run in
  // the same order on each render.
  if (isAvailabilityLoading || props.boardingPassLoader)
    return (
      <View style={styles.loader}>
        <Loader testID="boarding-pass-front-loader" />
      </View>
    );

  // All three conditions must hold. An applicable check-in without a known price, for example,
  // cannot be bought.
  const canBuy =
    isPurchaseEnabled &&
    isBoardingPassPriceKnown(props.boardingPassAvailability) &&
    (boardingPassState === 'APPLICABLE' || boardingPassState === 'AVAILABLE');
  // From here on the newer layout can count on canBuy being true. The older layout goes on with
  // either value and passes it to its card.
  if (isNewer && !canBuy)
    return (
      <BoardingPassUnavailable
        guid={guid}
        confirmationTrip={tripDetails}
        showSnackbar={props.showSnackbar}
        fromNotification={fromNotification}
      />
    );
  // Shared by both layouts, so that price, button and press behave alike. The content is spread
  // first so that the id and the cost set here win over its own. The add button also needs an
  // upcoming trip: a past trip that could otherwise be bought gets the card without it.
  const card = {
    trip: props.trip,
    confirmationTrip: tripDetails,
    ancillary: { ...content, id: CHECK_IN, cost: boardingPassPrice },
    fullWidth: true,
    cardEffect: false,
    collapseEnabled: false,
    showAddButton: canBuy && props.tripType === TripType.UPCOMING,
    showDisclaimer: props.showDisclaimer,
    onAddNow: () => {
      const values = { guid, boardingPassPrice, boardingPassState };
      log('ADD_BOARDING_PASS_BUTTON_PRESS', values, [values]);
      if (boardingPassState === 'APPLICABLE') props.onButtonPress(CHECK_IN);
    },
  };
  if (isNewer) return <AncillaryCardV2 {...card} fromShowMoreModal columnStyle={styles.column} />;
  return (
    <>
      <AncillaryCard {...card} disabled={!canBuy} testID="boarding-pass-front" />
      {!canBuy && (
        <ResponsiveText style={styles.note}>
          {globalThis.iLn.SelfServeResources.BoardingPassUnavailableMessage}
        </ResponsiveText>
      )}
    </>
  );
}

/**
 * Built from the theme's colours, which is why the component passes it the result of useKitColors.
 * Only the note of the older layout uses a colour.
 */
const sheet = kitThemed(({ Text }) =>
  StyleSheet.create({
    loader: { height: normalizeHeight(328), alignItems: 'center', justifyContent: 'center' },
    column: { paddingHorizontal: normalizeWidth(4), paddingVertical: 0 },
    note: {
      paddingHorizontal: normalizeWidth(16),
      fontSize: 14,
      lineHeight: 21,
      color: Text.Primary,
    },
  }),
);
