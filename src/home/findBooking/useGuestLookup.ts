import { useEffect, useRef, useState } from 'react';
import { useController, useForm } from 'react-hook-form';
import { Keyboard } from 'react-native';
import { normalizeEmail } from '../../common/form/normalisers';
import { logEvent } from '../../common/reportEvent';
import { logFailure } from '../../common/safeLog';
import { EMAIL_REGEX } from '../../common/tables/patterns';
import { useIsMounted } from '../../common/ui/useIsMounted';
import { selectMyTrips } from '../../flight/store/findBooking/myTrips';
import { useAppDispatch, useAppSelector } from '../../flight/store/hooks';
import {
  myTripsEmailEnteredEvent,
  myTripsEmailEnteredItineraryCTAEvent,
  myTripsNoBookingEmailEvent,
} from './findBookingEvents';
import { getMyTrips } from './guestBookings';

type ErrorKey = 'Requiredemail' | 'Invalidemail';

export function useGuestLookup() {
  const dispatch = useAppDispatch();
  const trips = useAppSelector(selectMyTrips);
  const [outcome, setOutcome] = useState<'notFound' | 'failed'>();
  const form = useForm({ mode: 'all', defaultValues: { emailAddress: '' } });
  const { control, handleSubmit, getValues, setValue, formState } = form;

  /** Returns the key of the error message. The message itself is read while rendering, in the current language. */
  const check = (address: string): true | ErrorKey => {
    setOutcome(undefined);
    if (!address) return 'Requiredemail';
    if (!EMAIL_REGEX.test(address)) return 'Invalidemail';
    logEvent(myTripsEmailEnteredEvent);
    return true;
  };
  const { field, fieldState } = useController({ name: 'emailAddress', control, rules: { validate: check } });

  useEffect(() => {
    if (!trips.noBookingFound) return;
    logEvent(myTripsNoBookingEmailEvent);
    setOutcome('notFound');
  }, [trips]);
  // Restores the traveller's last address, unless another one was typed while a lookup was running.
  useEffect(() => {
    if (trips.userMail && !getValues('emailAddress')) setValue('emailAddress', trips.userMail);
  }, [trips.userMail, getValues, setValue]);

  const isOpen = useIsMounted();
  /**
   * Address of the running lookup. Prevents a second tap from sending the itinerary twice, but allows the lookup of a
   * corrected address.
   */
  const runningAddress = useRef<string>(undefined);
  const send = handleSubmit(async ({ emailAddress }) => {
    if (runningAddress.current === emailAddress) return;
    runningAddress.current = emailAddress;
    // Leave the field now. If that happened later, the validation on blur would clear the outcome of this lookup.
    Keyboard.dismiss();
    const isSameAddress = () => getValues('emailAddress') === emailAddress;
    const lookup = dispatch(getMyTrips(emailAddress, isOpen, isSameAddress));
    logEvent(myTripsEmailEnteredItineraryCTAEvent);
    const isDone = await lookup.catch((error) => logFailure('error: ', error));
    if (runningAddress.current !== emailAddress) return;
    runningAddress.current = undefined;
    if (!isDone && isSameAddress()) setOutcome('failed');
  });

  const errorKey = fieldState.error?.message as ErrorKey | undefined;
  return {
    form,
    field: { ...field, onChangeText: (text: string) => field.onChange(normalizeEmail(text)) },
    errorText: errorKey && globalThis.iLn.MyTripsResources[errorKey],
    isBusy: formState.isSubmitting,
    outcome,
    send: () => void send(),
  };
}
