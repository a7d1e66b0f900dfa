import { analyticsEvents } from '../../analytics/flightEvents';
import { gaAddToCart } from '../../analytics/ga4';
import { logEvent } from '../../analytics/logEvent';
import { saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import { selectOptionalServices, selectPriceDetails } from '../../store/payment/paymentSelectors';
import type { OptionalService } from '../../store/payment/records';
import { selectUserActivity } from '../../store/userActivity';
import { updateUserTouchTime } from '../../store/userActivityActions';
import type { ZtrPlusData } from '../../store/ztrPlus';
import { addOnKeys } from '../price/choiceKeys';
import { updateAdditionalServicePrice, updatePellmora, updatePellmoraPrice } from '../price/lines';
import { removeSupportPackagePoints, returnPoints } from '../price/points/balanceAfterSpending';
import { manageIRAdditionalService, serviceProduct } from '../price/points/payableWithPoints';
import { isZTRPlusBenefit } from './newOffers';
import {
  getOptionalService,
  isRemovedWith,
  supportPackageTypes,
  updateOptionalServiceAction,
} from './optionalServices';
import { redeemedForService, storePointConsumption } from './servicePoints';

/**
 * Selects or removes a service. Unaffected records keep their identity. At most one of the two support packages is
 * selected, and removing one clears both.
 */
export function chooseService(list: OptionalService[], type: string, selected: boolean): OptionalService[] {
  const changed = supportPackageTypes.includes(type) ? supportPackageTypes : [type];
  const isLeaving = (record: OptionalService) => !selected && record.Selected && isRemovedWith(record, type);
  return list.map((record) =>
    changed.includes(record.ServiceType) || isLeaving(record)
      ? { ...record, Selected: selected && record.ServiceType === type, IsTouched: true }
      : record,
  );
}

/**
 * True unless the service is not in the list or the traveller repeats a choice. Confirming a service that was
 * preselected counts as a new choice.
 */
export const isNewChoice = (record: OptionalService | null, selected: boolean): boolean =>
  Boolean(record) && !(record?.Selected === selected && record.IsTouched);

function reportChoice(type: string, selected: boolean, placement: string): void {
  const event = selected ? analyticsEvents.paymentServicePurchase : analyticsEvents.paymentServiceRemove;
  if (selected) void saveInSessionStorage(`Added_${type}`, placement);
  logEvent({ ...event, Label: `${type}_${placement}` });
  gaAddToCart(selected, type);
}

const manageProtection =
  (selected: boolean): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { pellmoraData } = getState().airPayment;
    if (!pellmoraData) return;
    const chosen = { ...pellmoraData, IsSelected: selected };
    void saveInSessionStorage(addOnKeys.protection, chosen);
    await dispatch(updatePellmora(chosen));
    await dispatch(updatePellmoraPrice());
  };

/** Adds or removes a service. `placement` is the part of the page where the traveller did so, for analytics. */
export const manageOptionalService =
  (type: string, selected: boolean, placement: string): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(updateUserTouchTime());
    if (type === 'PellmoraService') await dispatch(manageProtection(selected));

    // No `await` from here until the new list is dispatched: each of several consecutive calls must see the previous
    // call's list.
    const list = selectOptionalServices(getState());
    if (!list || !isNewChoice(getOptionalService(list, type), selected)) return;
    reportChoice(type, selected, placement);
    const isSwitch =
      selected &&
      supportPackageTypes.includes(type) &&
      list.some(
        (one) => one.Selected && one.ServiceType !== type && supportPackageTypes.includes(one.ServiceType),
      );
    const marked = chooseService(list, type, selected).map((record, index) =>
      record === list[index] ? record : { ...record, isZTRPlusBenefit: isZTRPlusBenefit(getState(), record) },
    );
    const { redeemAmount } = selectPriceDetails(getState()).irPrice;
    dispatch(updateOptionalServiceAction(marked));

    if (redeemAmount && (isSwitch || (!selected && redeemedForService(redeemAmount, type)))) {
      await dispatch(manageIRAdditionalService(type));
    }
    await dispatch(updateAdditionalServicePrice());

    const product = serviceProduct(type);
    const consumed = removeSupportPackagePoints(selectUserActivity(getState()).pointConsumptionData, product);
    const left = consumed && !selected ? returnPoints(consumed, [product]) : consumed;
    dispatch(storePointConsumption(left));
  };

const benefitTypes: Partial<Record<string, string>> = {
  Ondrevo: 'Ondrevo',
  'Travel assist classic': 'TravelAssistClassic',
  'Automated checkin': 'AutomatedCheckIn',
  'Premium support package': 'SupportPackagePremium',
};

/** Removes the services that are free with the membership, and the `FTBundle`. */
export const removeAllFreeBenefitFormPrice =
  (benefits: NonNullable<ZtrPlusData>['benefits'] | null | undefined): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!benefits) return;
    const remove = (type: string) => dispatch(manageOptionalService(type, false, 'price-details'));
    const removals = benefits.flatMap(({ name }) => {
      const type = benefitTypes[name];
      return type ? [remove(type)] : [];
    });
    if (getOptionalService(selectOptionalServices(getState()), 'FTBundle')?.Selected)
      removals.push(remove('FTBundle'));
    await Promise.all(removals);
  };
