/*
 * Answers the calls about seats, baggage and add-on services for one fare. Every handler first
 * resolves its request to a contract through contractOf and has its own answer for when none is
 * found. Named cases on the request, such as "noBags", force the empty answers. Only the add-on
 * call writes to the contract here: it keeps the billing place and the chosen services with it.
 */
import { takenSeats } from '../bookings/bookings';
import { addOnsOf } from '../offers/addOns';
import { baggageAllowance, baggageSegments } from '../offers/bags';
import { contractOf } from '../offers/contract';
import { kinds } from '../offers/kinds';
import { seatSegments } from '../offers/seatMap';
import { route, type ServiceRequest, type ServiceState } from '../router';

route('POST', '/seatapi/api/Availability', (request, state) => {
  const contract = contractOf(request, state);
  // The lowest brand of some fares includes no choice of seats. An upgrade does.
  const needsUpgrade = contract?.kind === kinds.noSeatMap && contract.brand.order === 0;
  // Without a contract this holds the missing value itself, hence the Boolean() below. Its truth
  // also guarantees seatSegments a contract.
  const isAvailable = contract && !needsUpgrade && !request.hasCase('noSeatMap');
  return {
    IsSeatMapAvailable: Boolean(isAvailable),
    IsEligibleForPopupUpsell: needsUpgrade,
    IsGenericSeatSelectionAllowed: false,
    IsGenericSeatSelectionAllowedPrebooking: false,
    SeatMapSegment: isAvailable ? seatSegments(contract, takenSeats(state)) : [],
  };
});

route('POST', '/baggageapi/payment/GetBaggageData', (request, state) => {
  const contract = contractOf(request, state);
  const BaggageSegments = contract && !request.hasCase('noBags') ? baggageSegments(contract) : [];
  return { IsBaggageAvailable: BaggageSegments.length > 0, BaggageSegments };
});

function allowance(request: ServiceRequest, state: ServiceState) {
  const contract = contractOf(request, state);
  return contract
    ? { BaggageAllowanceDetailList: baggageAllowance(contract) }
    : { Error: 'Unknown contract.' };
}
route('POST', '/baggageapi/payment/GetBaggageAllowance', allowance);
route('POST', '/baggageapi/payment/GetUpgradedBaggageAllowance', (request, state) => {
  // Resolved a second time because allowance() returns only its answer. An unknown contract gives
  // the Error together with null.
  const contract = contractOf(request, state);
  return {
    ...allowance(request, state),
    UpgradedAllowanceData: contract ? baggageAllowance(contract, 1) : null,
  };
});

type AddOnRequest = { billingCountry?: string; billingState?: string; optionalServiceList?: string[] };
route<AddOnRequest>(
  'POST',
  '/additionalserviceapi/api/AdditionalServices/GetAdditionalServices',
  (request, state) => {
    const { billingCountry = '', billingState = '', optionalServiceList } = request.body;
    const contract = contractOf(request, state);
    if (!contract) return { OptionalServices: [] };
    const types = request.hasCase('noAddOns') ? [] : (optionalServiceList ?? []);
    // Each call replaces what the previous one kept. In the "noAddOns" case the emptied list is
    // kept, not the requested one.
    contract.kept.billing = { country: billingCountry, state: billingState };
    contract.kept.addOns = types;
    return { OptionalServices: addOnsOf(contract, types, billingCountry) };
  },
);
