/*
 * Builds the add-ons tab from what the booking has and what it can still buy. `useAddOns` prepares
 * the lists and tells whether they leave anything to show; `AddonsTabView` then settles on the
 * spinner, the reload card, the default text or the full tab, in that order. Layout callbacks hand
 * the measured positions to `useScrollToCard`, which needs both the list's offset and the card's
 * offset within it. Details chosen in the purchased list are kept in state, and the sheet is open
 * for as long as they are set.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { inPhrase } from '../../../../common/text/language';
import { normalizeHeight } from '../../../../common/ui/normalize';
import { FallbackCard } from '../../../../kit/pictures/FallbackCard';
import { Loader } from '../../../../kit/pictures/LoadingScreen';
import { useKitColors } from '../../../../kit/theme/look';
import { isUpcomingAndPaid } from '../../../domain/booking/statusFlags';
import {
  getAddOnPurchaseEnabledSelector,
  getShowPurchasedTripAddExtrasSelector,
  getShowTripAddExtrasSectionSelector,
} from '../../../domain/state/tripsSelectors';
import { getPurchasedTripAddDetails } from '../../../domain/tripAdd/tripAddOffer';
import {
  getAncillariesErrorSelector,
  getAncillariesLoaderSelector,
} from '../../../services/ancillaries/ancillarySelectors';
import { checkForBundles } from '../../../services/ancillaries/bundles';
import { useTripsSelector } from '../../../shell/store/hooks';
import { useAncillary } from '../../booking/useAncillary';
import { DefaultTabView } from '../../details/DefaultTabView';
import type { TabProps } from '../../details/detailsRecords';
import { ModalScrollViewWrapper } from '../../kit/ModalScrollViewWrapper';
import type { AddOnDetails } from '../card/ancillaryCardProps';
import { PurchasedTripAddExtras } from '../tripAdd/PurchasedTripAddExtras';
import { TripAddExtras } from '../tripAdd/TripAddExtras';
import { AddonsDetailsModal } from './AddonsDetailsModal';
import { AncillaryList } from './AncillaryList';
import { useScrollToCard } from './useScrollToCard';

const Gap = ({ size }: { size: number }) => <View style={{ height: normalizeHeight(size) }} />;

function useAddOns({ trip, tripDetails, tripType, guid }: TabProps) {
  const { purchasedAncillaries = [], recommendedAncillaries = [] } = useAncillary();
  const { bundles, addOnsToHide } = checkForBundles(tripDetails, guid);
  const { offers = [] } = getPurchasedTripAddDetails(tripDetails, guid);
  const showsExtras = useTripsSelector(getShowPurchasedTripAddExtrasSelector);
  const isPurchaseEnabled = useTripsSelector(getAddOnPurchaseEnabledSelector);
  // Both conditions are needed for any recommendation to be shown; otherwise `offered` is empty.
  const canBuy = Boolean(isPurchaseEnabled) && isUpcomingAndPaid(tripType, trip, tripDetails, guid);

  // Leaves out the codes that `checkForBundles` wants hidden. An add-on without an id can't be
  // matched and is kept: from ids 3, 5 and undefined, with 5 to hide, the first and the last
  // remain.
  const bought = purchasedAncillaries.filter(({ id }) => id === undefined || !addOnsToHide.includes(id));
  const boughtExtras = showsExtras ? offers : [];
  const offered = canBuy ? recommendedAncillaries : [];
  // When buying is off, the unfiltered purchases are counted. If the only purchase is hidden and
  // the other lists have no entries, `isEmpty` is therefore false with buying off and true with it
  // on.
  const isEmpty = ![canBuy ? bought : purchasedAncillaries, bundles, boughtExtras, offered].some(
    ({ length }) => length > 0,
  );
  return { bought, bundles, boughtExtras, offered, isEmpty };
}

export function AddonsTabView(props: TabProps) {
  const { tid, trip, tripDetails, tripType, onAddNow, serviceTypeCode } = props;
  const { Light } = useKitColors();
  const isLoading = useTripsSelector(getAncillariesLoaderSelector);
  const hasFailed = Boolean(useTripsSelector(getAncillariesErrorSelector));
  const showsOffer = useTripsSelector(getShowTripAddExtrasSectionSelector);
  // The purchased heading belongs to the list of `bought`, which is also rendered without cards
  // when there are only bought extras, so that they get the heading too.
  const { bought, bundles, boughtExtras, offered, isEmpty } = useAddOns(props);
  const [details, setDetails] = useState<AddOnDetails>();
  // A missing code has to stay undefined: `Number(undefined)` is NaN, which the hook would take
  // for a card id and not for the absence of one.
  const { setScroll, setListTop, setCardTop } = useScrollToCard(
    serviceTypeCode === undefined ? undefined : Number(serviceTypeCode),
  );

  const texts = globalThis.iLn.SelfServeResources;
  // The early returns come after the hooks, because React needs the same hooks to run in the same
  // order on each render.
  if (isLoading) return <Loader backgroundColor={Light} />;
  // A failed request replaces the tab only if there is nothing to show; otherwise the lists appear
  // in spite of it.
  if (hasFailed && isEmpty) return <FallbackCard onPress={() => props.onReloadConfirmation?.(props.guid)} />;
  // This also narrows `tripDetails` for `booking` below. An empty tab ends here even if
  // `showsOffer` is true.
  if (!tripDetails || isEmpty) return <DefaultTabView text={texts.FallbackForNoAncillaries} />;
  const booking = { trip, confirmationTrip: tripDetails };
  return (
    <>
      <ModalScrollViewWrapper
        testID={props.testID}
        showCart={props.showCart}
        showCartInModal={props.showCartInModal}
        setRef={setScroll}
      >
        {bought.length > 0 && <Gap size={13} />}
        {(bought.length > 0 || boughtExtras.length > 0) && (
          <AncillaryList
            {...booking}
            title={`${texts.Purchased} ${inPhrase(texts.AddOns)}`}
            list={bought}
            purchased
            onShowAddonsDetailsModal={setDetails}
          />
        )}
        {bundles.length > 0 && <AncillaryList {...booking} list={bundles} purchased bundles />}
        {boughtExtras.length > 0 && <PurchasedTripAddExtras purchasedTripAddExtras={boughtExtras} />}
        <Gap size={4} />
        {offered.length > 0 && (
          <View onLayout={({ nativeEvent }) => setListTop(nativeEvent.layout.y)}>
            <AncillaryList
              {...booking}
              title={`${texts.Recommended} ${texts.AddOns}`}
              list={offered}
              showAddButton
              onAddNow={onAddNow}
              setDataSourceCords={setCardTop}
              addBottomSpace={!showsOffer}
            />
          </View>
        )}
        <Gap size={10} />
        {showsOffer ? (
          <TripAddExtras
            tid={tid}
            onAddNow={onAddNow}
            {...booking}
            tripType={tripType}
            onDeleteFromCart={props.onDeleteFromCart}
            confirmationLoader={props.confirmationLoader}
            cartTranslateY={props.cartTranslateY}
            showSnackbar={props.showSnackbar}
            fromAddOnsTab
          />
        ) : (
          <Gap size={30} />
        )}
      </ModalScrollViewWrapper>
      <AddonsDetailsModal
        showAddonsModal={details !== undefined}
        addonDetails={details}
        onCloseAddonsDetailsModal={() => setDetails(undefined)}
      />
    </>
  );
}
