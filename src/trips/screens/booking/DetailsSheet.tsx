import { memo } from 'react';
import { useRefresh } from '../../../common/ui/mountedRoots';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import type {
  ModalState,
  TripDetailModalTabType,
  TripDetailsModalTabListType,
} from '../../../kit/redirection/vocabulary';
import type { CartItem } from '../../domain/cart/cartItems';
import { dispatchTrips } from '../../domain/state/tripsState';
import { setModalItem } from '../../shell/modals/modalCalls';
import type { TripDetailsPayload } from '../../shell/modals/modalRecords';
import { useTripsSelector } from '../../shell/store/hooks';
import { setCoachMarksShown } from '../../shell/tours/coachMarksActions';
import { getCoachMarksShownSelector } from '../../shell/tours/coachMarksSelectors';
import type { ChangeTabList, SharedTabProps } from '../details/detailsRecords';
import { TripDetailsModal } from '../details/TripDetailsModal';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';

type TripDetailsProps = Omit<SharedTabProps, 'setModalVisible' | 'changeTabList' | 'onBaggagePolicy'> & {
  isTripDetailsModalVisible: boolean;
  setTripDetailsModal: (isVisible: boolean, payload?: TripDetailsPayload) => void;
  tripDetailTabListType?: TripDetailsModalTabListType;
  tripDetailActiveTabType?: TripDetailModalTabType;
  /** State of the sheet in the store. It is `PENDING` while the sheet waits for the chat to be minimised. */
  tripDetailsModalState?: ModalState;
  onChangeTabList?: ChangeTabList;
  onBaggagePolicy?: (airlineCode?: string, isDomestic?: boolean, reopen?: () => void) => unknown;
  onAddNow?: (item: CartItem, source?: string) => void;
  isPackage?: boolean;
  cartItemsCount?: number;
  showTabList?: boolean;
  bookingType?: string;
  onGetSeatMap?: () => void;
  showSnackbar?: ShowSnackbar;
  onHidden?: () => void;
};

export const TripDetails = memo(function TripDetails({
  isTripDetailsModalVisible,
  setTripDetailsModal,
  tripDetailTabListType,
  tripDetailActiveTabType,
  tripDetailsModalState = 'CLOSED',
  onChangeTabList,
  onBaggagePolicy,
  cartItemsCount: _,
  onHidden,
  ...props
}: TripDetailsProps) {
  useRefresh();
  const { guid } = props;
  const isTourShown = useTripsSelector(getCoachMarksShownSelector);
  return (
    <TripDetailsModal
      {...props}
      loader={props.confirmationLoader}
      isModalVisible={isTripDetailsModalVisible}
      setModalVisible={setTripDetailsModal}
      tabListType={tripDetailTabListType}
      defaultActiveTabType={tripDetailActiveTabType}
      changeTabList={onChangeTabList}
      closeModal={() => {
        setTripDetailsModal(false);
        if (isTourShown) dispatchTrips(setCoachMarksShown(false));
      }}
      onDismiss={() => logEvent(EventNames.MODAL_DISMISS, { guid })}
      onModalHide={() => {
        setModalItem('TRIP_DETAILS', tripDetailsModalState);
        logEvent(EventNames.MODAL_HIDE_TRIGGER, { guid });
        onHidden?.();
      }}
      onBaggagePolicy={async (airlineCode, isDomestic) => {
        const values = { airlineCode, isDomestic, guid };
        logEvent(EventNames.BAGGAGE_POLICY_PRESS, values, values);
        await onBaggagePolicy?.(airlineCode, isDomestic, () =>
          setTripDetailsModal(true, {
            tripDetailTabListType: 'SEAT_AND_BAG',
            tripDetailActiveTabType: 'BAGS',
          }),
        );
      }}
    />
  );
}, isSameForSheet);

const watched = [
  'isTripDetailsModalVisible',
  'confirmationLoader',
  'tripDetailTabListType',
  'tripDetailActiveTabType',
  'showCart',
  'cartItemsCount',
  'seatMapLoader',
] as const satisfies (keyof TripDetailsProps)[];

/** Compares only some of the props. The others usually change together with one of these. */
function isSameForSheet(before: TripDetailsProps, after: TripDetailsProps): boolean {
  return watched.every((name) => before[name] === after[name]);
}
