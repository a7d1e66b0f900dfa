import { analyticsEvents } from '../../analytics/flightEvents';
import { addAttribute, logEvent } from '../../analytics/logEvent';
import type { FlightState, FlightThunk } from '../../store';
import { selectBaggage, selectPayment } from '../../store/payment/paymentSelectors';
import type { OptionalService } from '../../store/payment/records';
import { selectZtrPlus } from '../../store/ztrPlus';
import { rememberBrand } from '../contractNames';
import { updateAdditionalServicePrice } from '../price/lines';
import { isPayable } from '../price/money';
import { handleAssistedBaggage } from './assistedBaggage';
import { showInsuranceUITest, showMirrellabtest, showMirrellnewabtest } from './experiments';
import {
  getOptionalService,
  isOptionalServiceAvailable,
  isRemovedWith,
  readOptionalServices,
  type ServiceList,
  showService,
  updateOptionalServiceAction,
} from './optionalServices';
import { lowerOverpaidPoints } from './servicePoints';

export const isZTRPlusBenefit = (state: FlightState, { ServiceTypeCode }: OptionalService): boolean =>
  Boolean(
    selectZtrPlus(state)?.benefits?.some(
      ({ additionalServiceType }) => String(additionalServiceType) === String(ServiceTypeCode),
    ),
  );

/** Fields that a new offer updates on a service already in the list. The traveller's choice is kept. */
const offerFields = [
  'DisplayAmount',
  'TotalAmount',
  'TotalProvincialTaxes',
  'BookingPriceDetails',
  'MaxRedemptionAmount',
  'Details',
  'DisplayParentAmount',
  'DisplayChildAmount',
  'SavingAmount',
  'SavingPercentage',
] as const;

/** Services no longer offered stay in the list, deselected and without a price. */
function mergeOffers(state: FlightState, current: OptionalService[], offers: OptionalService[]) {
  const withdrawn = current.filter(
    ({ Selected, ServiceType }) => Selected && !getOptionalService(offers, ServiceType),
  );
  const updatedServices = current.map((record) => {
    const offer = getOptionalService(offers, record.ServiceType);
    const Selected =
      record.Selected && !withdrawn.some(({ ServiceType }) => isRemovedWith(record, ServiceType));
    if (offer)
      return {
        ...record,
        Selected,
        ...Object.fromEntries(offerFields.map((field) => [field, offer[field]])),
      };
    const noPrice = { DisplayAmount: 0, TotalAmount: 0, TotalProvincialTaxes: 0 };
    return { ...record, ...noPrice, Selected: false, IsTouched: false };
  });
  const added = offers.filter(({ ServiceType }) => !getOptionalService(current, ServiceType));
  return [...updatedServices, ...added.map((offer) => ({ ...offer, IsTouched: false }))].map((record) => ({
    ...record,
    isZTRPlusBenefit: record.ServiceType !== 'TACBundle' && isZTRPlusBenefit(state, record),
  }));
}

function reportMissingRefund(offers: ServiceList): void {
  const refund = getOptionalService(offers, 'CancelAnytime');
  if (refund?.DisplayAmount !== 0) return;
  addAttribute('status', refund.Details?.Status ?? 'NotAllowed');
  addAttribute('comments', refund.Details?.Comments ?? 'NotAllowed');
  logEvent({ ...analyticsEvents.cancelAnytimeZeroPrice, Label: 'not_displayed' });
}

/**
 * A visible offer needs valid amounts and the `BookingPriceDetails` that a booking refers to. A hidden one must cost
 * nothing.
 */
const isSellable = (offer: OptionalService): boolean => {
  const { DisplayAmount, TotalAmount, TotalProvincialTaxes, BookingPriceDetails } = offer;
  return showService(offer)
    ? Boolean(BookingPriceDetails) && [DisplayAmount, TotalAmount, TotalProvincialTaxes ?? 0].every(isPayable)
    : !TotalAmount && !TotalProvincialTaxes;
};

/** Merges the offers for the current price into the list, unless newer ones have arrived meanwhile. */
export const updateOptionalServices =
  (answer: ServiceList, isNewest = () => true): FlightThunk<Promise<OptionalService[]>> =>
  async (dispatch, getState) => {
    const isSameBrand = rememberBrand(getState);
    const newOffers = answer?.filter((offer) => offer?.ServiceType).filter(isSellable);
    const isOffered = (type: string) => isOptionalServiceAvailable(newOffers, type);
    const dropped = new Set<string>();

    if (isOffered('CancelAnytime')) {
      await dispatch(showMirrellabtest());
      await dispatch(showMirrellnewabtest());
    } else {
      reportMissingRefund(newOffers);
      dropped.add('CancelAnytime');
    }
    const bundleTest = selectPayment(getState()).ombrixTestList?.fullServiceTicket;
    if (isOffered('FullServiceBundle') && bundleTest !== 'v1' && bundleTest !== 'v2') {
      dropped.add('FullServiceBundle');
    }
    if (isOffered('Insurance')) await dispatch(showInsuranceUITest());

    // Read the list only now: the traveller may have changed it while the experiments were being requested.
    const current = await readOptionalServices(getState());
    // Offers for a fare that is no longer open must not change the prices of the current one.
    if (!isSameBrand() || !isNewest()) return current;
    const offers = (newOffers ?? []).filter(({ ServiceType }) => !dropped.has(ServiceType));
    const list = mergeOffers(getState(), current, offers);
    dispatch(updateOptionalServiceAction(list));

    await dispatch(lowerOverpaidPoints());
    await dispatch(updateAdditionalServicePrice());
    if (selectBaggage(getState()).showBaggage === 'false') await dispatch(handleAssistedBaggage());
    return list;
  };

/**
 * Deselects the services of the given types. The price is not updated here, because a new server price follows and
 * brings new offers.
 */
export const updateOSOnRecommended =
  (types: readonly string[]): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const list = await readOptionalServices(getState());
    const reset = list.map((record) =>
      types.includes(record.ServiceType) ? { ...record, IsTouched: false, Selected: false } : record,
    );
    dispatch(updateOptionalServiceAction(reset));
  };
