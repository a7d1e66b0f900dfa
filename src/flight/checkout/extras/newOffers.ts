import { analyticsEvents } from '../../analytics/flightEvents';
import { addAttribute, logEvent } from '../../analytics/logEvent';
import type { FlightState, FlightThunk } from '../../store';
import { selectBaggage, selectPayment } from '../../store/payment/paymentSelectors';
import type { OptionalService } from '../../store/payment/records';
import { selectZtrPlus } from '../../store/ztrPlus';
import { noteBrand } from '../contractNames';
import { updateAdditionalServicePrice } from '../price/lines';
import { isPayable } from '../price/money';
import { handleAssistedBaggage } from './assistedBaggage';
import { showInsuranceUITest, showMirrellabtest, showMirrellnewabtest } from './experiments';
import {
  getOptionalService,
  isOptionalServiceAvailable,
  leavesWith,
  readOptionalServices,
  type ServiceList,
  showService,
  updateOptionalServiceAction,
} from './optionalServices';
import { fitPoints } from './servicePoints';

/** Whether the traveller's membership holds the service. */
export const isZTRPlusBenefit = (state: FlightState, { ServiceTypeCode }: OptionalService): boolean =>
  Boolean(
    selectZtrPlus(state)?.benefits?.some(
      ({ additionalServiceType }) => String(additionalServiceType) === String(ServiceTypeCode),
    ),
  );

/** What a new offer changes of a service that is in the list already. The choice on it stays. */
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

/** The list with the prices of the new offers. What is no longer offered stays, unchosen and without a price. */
function mergeOffers(state: FlightState, current: OptionalService[], offers: OptionalService[]) {
  const withdrawn = current.filter(
    ({ Selected, ServiceType }) => Selected && !getOptionalService(offers, ServiceType),
  );
  const known = current.map((record) => {
    const offer = getOptionalService(offers, record.ServiceType);
    const Selected = record.Selected && !withdrawn.some(({ ServiceType }) => leavesWith(record, ServiceType));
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
  return [...known, ...added.map((offer) => ({ ...offer, IsTouched: false }))].map((record) => ({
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
 * What is shown for one traveller is sold for a sum that all of them can pay, with the record that a booking names it
 * by. What isn't shown must cost nothing.
 */
const isSold = (offer: OptionalService): boolean => {
  const { DisplayAmount, TotalAmount, TotalProvincialTaxes, BookingPriceDetails } = offer;
  return showService(offer)
    ? Boolean(BookingPriceDetails) && [DisplayAmount, TotalAmount, TotalProvincialTaxes ?? 0].every(isPayable)
    : !TotalAmount && !TotalProvincialTaxes;
};

/** Takes in what the add-on service offers for the present price, unless newer offers have come meanwhile. */
export const updateOptionalServices =
  (answer: ServiceList, isNewest = () => true): FlightThunk<Promise<OptionalService[]>> =>
  async (dispatch, getState) => {
    const isStillAsked = noteBrand(getState);
    const newOffers = answer?.filter((offer) => offer?.ServiceType).filter(isSold);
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

    // Read only now: the traveller may have chosen something while the experiments were asked.
    const current = await readOptionalServices(getState());
    // Offers for a fare that was left meanwhile must not price this one.
    if (!isStillAsked() || !isNewest()) return current;
    const offers = (newOffers ?? []).filter(({ ServiceType }) => !dropped.has(ServiceType));
    const list = mergeOffers(getState(), current, offers);
    dispatch(updateOptionalServiceAction(list));

    await dispatch(fitPoints());
    await dispatch(updateAdditionalServicePrice());
    if (selectBaggage(getState()).showBaggage === 'false') await dispatch(handleAssistedBaggage());
    return list;
  };

/** Nothing is repriced here: a new server price follows, which brings new offers. */
export const updateOSOnRecommended =
  (types: readonly string[]): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const list = await readOptionalServices(getState());
    const reset = list.map((record) =>
      types.includes(record.ServiceType) ? { ...record, IsTouched: false, Selected: false } : record,
    );
    dispatch(updateOptionalServiceAction(reset));
  };
