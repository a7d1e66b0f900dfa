import { addHistoryHashEntry } from '../../config/airHistory';
import { airStorage } from '../../config/airStorage';
import { getRedeemablePoints } from '../../fare/redeemablePoints';
import type { FlightThunk } from '../../store';
import { resetPayment } from '../../store/payment/resetPayment';
import type { Contract } from '../../store/types';
import { logAndShowFailure } from '../../ui/showFailure';
import { selectTrip } from '../list/eachWay';
import { updateListingVisibilityonPopup, updateUserSelectPosition } from '../listingActions';
import { pageOffset } from '../pageScroll';
import { getFarefamilyPopupDetails, hideFarefamilyPopup, isFarefamilyPopupforDevice } from './fareFamilies';
import { sendsSelectAttribute, setContractLabelType } from './fareTracking';
import { setSelectedContract } from './openCheckout';

export type FareChoice = {
  contract: Contract;
  cntIndex?: number;
  brandOrder?: number;
  fareFamilyId?: number | string;
  isRecommended?: boolean;
  isRecommendedAll?: boolean;
  showListing?: boolean;
  isExitIntent?: boolean;
  isMwebExitIntent?: boolean;
  chatbot?: boolean;
};

const OUTBOUND = 1;
const readText = (key: string) => airStorage.getDataFromSessionStorage<string>(key);

const markOfferNotShown = () => airStorage.saveInSessionStorage('cfarUpsellPopupDisplayed', false);

/** Selects a fare: opens the checkout, compares the fare's brands first, or chooses only one direction of the trip. */
export const selectContract =
  (choice: FareChoice): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { contract, cntIndex, isRecommended = false, showListing = false } = choice;
    const { XmlId, ContractLocatorKey, PriceDetails, Sponsored, SponsoredMessage } = contract;
    const slice = getState().airListing;
    const { eachWaySelectScrollPosition, compactListingToggle, eachWay } = slice;
    const offset = pageOffset();
    await sendsSelectAttribute(slice);
    await setContractLabelType(contract);
    // A fare that replaces a sold-out one is always taken as a whole, whatever was chosen before.
    const isEachWay = isRecommended ? null : await readText('eachwayselected');
    const noOfReturnFlight = await readText('contractnoofreturnflight');
    const boundType = isEachWay === 'true' ? ((await readText('boundtype')) ?? '0') : '0';

    const isFirstWay = !isRecommended && !eachWay.selectedTrip;
    if (isFirstWay && eachWay.isEachWaySelected) {
      await dispatch(selectTrip(XmlId, ContractLocatorKey, offset)).catch(
        logAndShowFailure('Failed to select the flight for one direction'),
      );
      // The other direction still has to be chosen.
      await markOfferNotShown();
      return;
    }
    if (isFirstWay && globalThis.CompactUI === 'v5' && compactListingToggle === 'departure') {
      await dispatch(selectTrip(XmlId, ContractLocatorKey, offset, OUTBOUND));
      return;
    }

    const { farefamilyModel } = slice.farefamilyModel;
    const comparesBrands =
      !isRecommended && isFarefamilyPopupforDevice(farefamilyModel, contract.IsFarefamilyPopupDisplay);
    if (comparesBrands) {
      addHistoryHashEntry('|popup');
      await dispatch(getFarefamilyPopupDetails(contract, cntIndex ?? 0, showListing));
      await markOfferNotShown();
      return;
    }
    if (!isRecommended) dispatch(updateListingVisibilityonPopup(showListing));
    dispatch(updateUserSelectPosition(eachWaySelectScrollPosition, offset));
    if (!isRecommended) {
      dispatch(hideFarefamilyPopup());
      if (contract.IsFarefamilyPopupDisplay) dispatch(resetPayment());
    }
    const { redemptionPointData } = getState().userActivity;
    await dispatch(
      setSelectedContract({
        sid: contract.Sid,
        xmlid: XmlId,
        contractLocatorKey: ContractLocatorKey,
        contract,
        brandOrder: choice.brandOrder,
        fareFamilyId: choice.fareFamilyId,
        cntIndex,
        isRecommended,
        isRecommendedAll: choice.isRecommendedAll,
        isExitIntent: choice.isExitIntent,
        isMwebExitIntent: choice.isMwebExitIntent,
        chatbot: choice.chatbot,
        discount: getRedeemablePoints(redemptionPointData, PriceDetails.MaxAllowedRedeemAmount).savingAmount,
        isSponsored: Boolean(Sponsored && SponsoredMessage),
        noOfReturnFlight,
        isEachWay,
        boundType,
      }),
    );
    await markOfferNotShown();
  };
