import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { CarListHandle, CarListProps } from '../../../carinpath/list/useCarList';
import { offeredCars } from '../../../carinpath/offeredCars';
import { pause } from '../../../common/async/pause';
import { parameterizedString } from '../../../common/text/placeholders';
import { themed, useColors } from '../../../common/ui/colors';
import { useLiveRegion } from '../../../common/ui/LiveRegion';
import { Mark } from '../../../common/ui/Mark';
import { PressArea } from '../../../common/ui/PressArea';
import { Sheet } from '../../../common/ui/Sheet';
import { CLOSE_ID } from '../../../common/ui/sheetFocus';
import { alertDialog } from '../../../platform/alertDialog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { useAppDispatch, useAppStore } from '../../store/hooks';
import type { SelectedCar } from '../price/panel/panelProps';
import { trackRepricing } from '../price/priceState';
import { readCar } from '../price/purchases';
import { CarInPathEntry } from './CarInPathEntry';
import { CarPicture, MemberPill, withDiscount } from './carParts';
import { bookRequested, currentConversationId, removeSelectedCar } from './chosenCar';
import { toCarDetails } from './toCarDetails';

export type CarAddonHandle = Pick<
  CarListHandle,
  'removeCarHandler' | 'verifyCarHandler' | 'getVerifiedCarStatus'
>;

type CarAddonModalProps = {
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  isCarSelected: boolean;
  setSelectedCarDetails: (car: SelectedCar | null) => void;
  removeCarCallback: () => void;
  carListInitializingCallback: (isInitializing: boolean) => void;
  setCarListInitialized: (isInitialized: boolean) => void;
  ref?: Ref<CarAddonHandle>;
};

const LOOK_AGAIN_MS = 100;

/** Connects the car list with the checkout. */
function useCarListCallbacks(props: CarAddonModalProps) {
  const { setVisible, setSelectedCarDetails, setCarListInitialized } = props;
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  // While the sheet closes, both lists exist.
  const hidden = useRef<CarListHandle>(null);
  const shown = useRef<CarListHandle>(null);
  const list = () => hidden.current ?? shown.current;
  useImperativeHandle(props.ref, () => ({
    removeCarHandler: () => list()?.removeCarHandler(),
    verifyCarHandler: (carId) => list()?.verifyCarHandler(carId),
    getVerifiedCarStatus: () => list()?.getVerifiedCarStatus(),
  }));

  useEffect(() => logEvent(analyticsEvents.carInPathInitiated), []);

  // The list drops its selected car when it initialises, even if that car belongs to this fare. The car saved for this
  // fare is therefore verified again.
  const isBeginning = useRef(false);
  const findCar = async () => (await readCar(getState())).sent.SelectedCarDetails;
  const removeUnavailableCar = async () => {
    const car = await findCar();
    setSelectedCarDetails(null);
    await dispatch(removeSelectedCar());
    const { NoLongerIncluded, CarPriceDetails } = globalThis.iLn.PaymentResources;
    if (car) alertDialog('', parameterizedString(NoLongerIncluded, CarPriceDetails));
  };
  const reverifyCar = async (cars?: readonly { CarID: string }[]) => {
    const id = (await findCar())?.carId as string | undefined;
    if (!id) return;
    if (!cars || cars.some(({ CarID }) => String(CarID) === String(id))) list()?.verifyCarHandler(id);
    else await removeUnavailableCar();
  };
  /** Delays a booking until the saved car is being verified again. Ends as soon as the car has been removed. */
  const waitForCars = async () => {
    while (isBeginning.current && (await findCar())) await pause(LOOK_AGAIN_MS);
  };
  const begin = () => {
    // The cars of an earlier visit are still loaded, and no callback will report them.
    if (hidden.current?.carListLoaded()) setCarListInitialized(true);
    // The page was left before the saved car was verified again.
    if (!isBeginning.current && !hidden.current?.getVerifiedCarStatus())
      void trackRepricing(getState, reverifyCar());
    return () => {
      isBeginning.current = false;
    };
  };
  const beginOnce = useRef(begin);
  useEffect(() => beginOnce.current(), []);

  const callbacks: CarListProps = {
    verifyCarCallback(car, conversationId, message) {
      // The response may arrive after the traveller has left the checkout for which the car was selected.
      if (conversationId !== currentConversationId(getState())) return;
      if (message || !car?.CarId) {
        logEvent(analyticsEvents.carInPathVerificationError);
        // The previously selected car is no longer shown, so it must not be booked, either.
        void trackRepricing(getState, removeUnavailableCar());
        return;
      }
      void trackRepricing(
        getState,
        dispatch(bookRequested({ carId: car.CarId, verificationRes: car, type: 'added' })),
      );
      setSelectedCarDetails(toCarDetails(car, conversationId));
      logEvent(analyticsEvents.carInPathCarSelected);
    },
    // The book button waits until a newly added car is verified.
    carVerifyingCallback: (verified) => void trackRepricing(getState, verified),
    carListInitializedCallback(deals) {
      const cars = offeredCars(deals);
      if (cars?.length) setCarListInitialized(true);
      // The saved car is verified even if the list failed to load.
      if (isBeginning.current) void trackRepricing(getState, reverifyCar(cars));
      isBeginning.current = false;
    },
    carListInitializingCallback(isInitializing) {
      isBeginning.current ||= isInitializing;
      if (isInitializing) void trackRepricing(getState, waitForCars());
      props.carListInitializingCallback(isInitializing);
    },
    removeCarCallback: () => !isBeginning.current && props.removeCarCallback(),
    removedSavedCarFromStorage: () => !isBeginning.current && void dispatch(removeSelectedCar()),
    closeModal: () => setVisible(false),
  };
  return { hidden, shown, callbacks };
}

function Header({ isCarSelected, onClose }: { isCarSelected: boolean; onClose: () => void }) {
  const colors = useColors();
  const styles = sheet(colors);
  const { CarPopupHeaderCarAdded, CarPopupHeaderAdd } = globalThis.iLn.CarResources;
  const title = isCarSelected ? CarPopupHeaderCarAdded : withDiscount(CarPopupHeaderAdd);
  return (
    <View style={styles.header}>
      <CarPicture isChosen={isCarSelected} />
      <View style={styles.titleArea}>
        <Text role="heading" {...useLiveRegion('status', title)} style={styles.title}>
          {title}
        </Text>
        {!isCarSelected && <MemberPill />}
      </View>
      <PressArea
        onPress={onClose}
        accessibilityLabel={globalThis.iLn.HomeResources.Close}
        style={styles.close}
        testID={CLOSE_ID}
      >
        <Mark name="cross" color={colors.textSoft} />
      </PressArea>
    </View>
  );
}

/**
 * Keeps the car add-on mounted while the payment page is open. It is hidden while it searches for cars and keeps the
 * selected one in the booking, and moves to a sheet when the traveller wants to see the cars.
 */
export function CarAddonModal(props: CarAddonModalProps) {
  const { isVisible, setVisible, isCarSelected } = props;
  const styles = sheet(useColors());
  const { hidden, shown, callbacks } = useCarListCallbacks(props);
  const { CarBannerHeader, CarPopupSubHeader } = globalThis.iLn.CarResources;
  const close = () => {
    logEvent(analyticsEvents.carInPathClose);
    setVisible(false);
  };
  return (
    <>
      {!isVisible && (
        <CarInPathEntry ref={hidden} {...callbacks} isCarSelected={isCarSelected} hideComponent />
      )}
      <Sheet
        title={CarBannerHeader}
        visible={isVisible}
        onRequestClose={() => setVisible(false)}
        backdrop="rgba(0, 0, 0, 0.4)"
        header={<Header isCarSelected={isCarSelected} onClose={close} />}
        testID="carAddonModal"
      >
        {!isCarSelected && (
          <Text style={styles.subHeader} numberOfLines={3}>
            {CarPopupSubHeader}
          </Text>
        )}
        <CarInPathEntry ref={shown} {...callbacks} isCarSelected={isCarSelected} />
        <View style={styles.spacer} />
      </Sheet>
    </>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    header: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 12, paddingVertical: 8 },
    titleArea: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
    title: { flexShrink: 1, fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: colors.text },
    close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    subHeader: {
      paddingHorizontal: 12,
      paddingBottom: 8,
      fontSize: 14,
      lineHeight: 20,
      color: colors.textSoft,
    },
    spacer: { height: 10 },
  }),
);
