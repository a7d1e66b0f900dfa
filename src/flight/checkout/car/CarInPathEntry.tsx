import type { Ref } from 'react';
import CarInPathApp from '../../../carinpath/CarInPathApp';
import type { CarListHandle, CarListProps } from '../../../carinpath/list/useCarList';
import { visitorId } from '../../../common/visitorId';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { carSearchCriteria } from './carSearchCriteria';

const FLIGHT_FLOW = 1;

const loggingFunctions = () => {
  const {
    carInPathSeeCarClick,
    carInPathRemovedFromCart,
    carInPathNavigateForCarOptions,
    carInPathError,
    carInPathRemoveCar,
  } = analyticsEvents;
  return {
    carInPathSeeCarClick,
    carInPathRemovedFromCart,
    carInPathNavigateForCarOptions,
    carInPathError,
    carInPathRemoveCar,
  };
};

type CarInPathEntryProps = Pick<
  CarListProps,
  | 'verifyCarCallback'
  | 'removeCarCallback'
  | 'carListInitializedCallback'
  | 'carListInitializingCallback'
  | 'removedSavedCarFromStorage'
  | 'isCarSelected'
  | 'closeModal'
  | 'hideComponent'
> & { ref?: Ref<CarListHandle> };

/** The car add-on, with the data of the flight that is being paid for. */
export function CarInPathEntry(props: CarInPathEntryProps) {
  const { getState } = useAppStore();
  const { locatorkey, cid, criteria } = useAppSelector(selectPayment);
  const selectedCurrency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  const { pixelCulture, portalId } = globalThis.appSettings;
  return (
    <CarInPathApp
      {...props}
      locatorKey={locatorkey}
      flowType={FLIGHT_FLOW}
      flightTripType={criteria?.tripType}
      userInfo={{
        Culture: pixelCulture || 'en-US',
        portalId,
        uid: visitorId(),
        profileUserId: globalThis.pguid,
        cid,
      }}
      selectedCurrency={selectedCurrency}
      resources={globalThis.iLn.CarResources}
      searchCriteria={carSearchCriteria(getState())}
      loggingFunctions={loggingFunctions()}
      ombrixLogEvent={(event) => logEvent({ ...event })}
    />
  );
}
