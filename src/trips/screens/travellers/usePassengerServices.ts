import { useRef, useState } from 'react';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { type EventName, EventNames } from '../../../kit/analytics/tripsEventNames';
import { animateLayout } from '../../../kit/animateLayout';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { setActivePassengerIndex } from '../../services/optionalServices/optionalServicesActions';
import { callUpdateOptionalServicesV2 } from '../../services/optionalServices/optionalServicesCalls';
import {
  getActivePassengerIndexSelector,
  getOptionalServicesUpdateLoaderSelector,
} from '../../services/optionalServices/optionalServicesSelectors';
import type { OptionalServiceType } from '../../services/optionalServices/serviceCodes';
import type { PassengerProps } from '../details/sheetParts';
import type { OnSaveServices } from './serviceModals';
import { type ServiceName, serviceEvents, type TravelerAction } from './travelerActions';

const saved: Readonly<Record<OptionalServiceType, EventName>> = {
  MEAL_PREFERENCE: 'TRAVELERS_TAB_MEAL_REQUEST_SUBMITTED',
  SPECIAL_REQUEST: 'TRAVELERS_TAB_SPECIAL_REQUEST_SUBMITTED',
  FREQUENT_FLYER: 'TRAVELERS_TAB_FREQUENT_FLYER_SUBMITTED',
};
const sheetOf: Readonly<Record<OptionalServiceType, ServiceName>> = {
  MEAL_PREFERENCE: 'meal',
  SPECIAL_REQUEST: 'specialRequest',
  FREQUENT_FLYER: 'frequentFlyer',
};

type Given = Pick<
  PassengerProps,
  'passenger' | 'index' | 'guid' | 'transactionID' | 'onSelectSeat' | 'showSnackbar'
>;

export function usePassengerServices({ passenger, index, guid, transactionID, ...callbacks }: Given) {
  const [openSheet, setOpenSheet] = useState<ServiceName>();
  const [notice, setNotice] = useState<ServiceName>();
  const report = (name: string, values: object = {}) => {
    const facts = { guid, ...values };
    logEvent(name, facts, facts);
  };

  const press = ({ service, disabled }: TravelerAction) => {
    if (!service) {
      if (disabled) return;
      report(EventNames.TRAVELERS_TAB_SELECT_SEAT_CTA_PRESS, { paxIndex: index });
      callbacks.onSelectSeat();
    } else if (disabled) {
      report(serviceEvents[service].unavailable);
      animateLayout();
      setNotice(service);
    } else {
      report(serviceEvents[service].press);
      setOpenSheet(service);
    }
  };

  const hideNotice = () => {
    if (notice) report(serviceEvents[notice].closed);
    animateLayout();
    setNotice(undefined);
  };

  const isActive = () => getActivePassengerIndexSelector(tripsState()) === index;
  const isSaving = useRef(false);

  const save: OnSaveServices = (request, optionalServiceType) => {
    // The buttons can still be pressed while they show a spinner. The airline must get each request only once, even if
    // another traveller's update starts meanwhile.
    if (isSaving.current || (isActive() && getOptionalServicesUpdateLoaderSelector(tripsState()))) return;
    isSaving.current = true;
    report(EventNames.SAVE_OPTIONAL_SERVICES, { transactionID, optionalServiceType });
    dispatchTrips(setActivePassengerIndex(index));
    callUpdateOptionalServicesV2(transactionID, passenger, request, optionalServiceType, (feedback) => {
      isSaving.current = false;
      report(EventNames[saved[optionalServiceType]], { payload: feedback });
      setOpenSheet((open) => (open === sheetOf[optionalServiceType] ? undefined : open));
      // Another traveller's update may have started in the meantime.
      if (isActive()) dispatchTrips(setActivePassengerIndex(-1));
      callbacks.showSnackbar?.(feedback);
    });
  };

  const sheet = (name: ServiceName) => ({
    isModalVisible: openSheet === name,
    setModalVisible: (isVisible: boolean) => setOpenSheet(isVisible ? name : undefined),
  });

  return { press, notice, hideNotice, save, sheet, report };
}
