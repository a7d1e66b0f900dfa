import { useEffect, useRef, useState } from 'react';
import { useController, useForm } from 'react-hook-form';
import { Keyboard } from 'react-native';
import { normalizeEmail } from '../../common/form/normalisers';
import { logEvent } from '../../common/reportEvent';
import { logFailure } from '../../common/safeLog';
import { EMAIL_REGEX } from '../../common/tables/patterns';
import { useIsOpen } from '../../common/ui/useIsOpen';
import { selectMyTrips } from '../../flight/store/findBooking/myTrips';
import { useAppDispatch, useAppSelector } from '../../flight/store/hooks';
import {
  myTripsEmailEnteredEvent,
  myTripsEmailEnteredItineraryCTAEvent,
  myTripsNoBookingEmailEvent,
} from './findBookingEvents';
import { getMyTrips } from './guestBookings';

type Fault = 'Requiredemail' | 'Invalidemail';

/** The field for the address, and what comes of the search. */
export function useGuestLookup() {
  const dispatch = useAppDispatch();
  const trips = useAppSelector(selectMyTrips);
  const [outcome, setOutcome] = useState<'notFound' | 'failed'>();
  const form = useForm({ mode: 'all', defaultValues: { emailAddress: '' } });
  const { control, handleSubmit, getValues, setValue, formState } = form;

  /** The fault is kept by the name of its text, which is read while drawing. */
  const check = (address: string): true | Fault => {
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
  // Whoever comes back finds his address again. One that was typed while a search was under way stays.
  useEffect(() => {
    if (trips.userMail && !getValues('emailAddress')) setValue('emailAddress', trips.userMail);
  }, [trips.userMail, getValues, setValue]);

  const isOpen = useIsOpen();
  /** A second tap would have the itinerary sent twice. An address that was mended meanwhile is looked up. */
  const underWay = useRef<string>(undefined);
  const send = handleSubmit(async ({ emailAddress }) => {
    if (underWay.current === emailAddress) return;
    underWay.current = emailAddress;
    // Leaving the field checks it, which would take away what is found out now.
    Keyboard.dismiss();
    const isMeant = () => getValues('emailAddress') === emailAddress;
    const looking = dispatch(getMyTrips(emailAddress, isOpen, isMeant));
    logEvent(myTripsEmailEnteredItineraryCTAEvent);
    const isDone = await looking.catch((error) => logFailure('error: ', error));
    if (underWay.current !== emailAddress) return;
    underWay.current = undefined;
    if (!isDone && isMeant()) setOutcome('failed');
  });

  const fault = fieldState.error?.message as Fault | undefined;
  return {
    form,
    field: { ...field, onChangeText: (text: string) => field.onChange(normalizeEmail(text)) },
    errorText: fault && globalThis.iLn.MyTripsResources[fault],
    isBusy: formState.isSubmitting,
    outcome,
    send: () => void send(),
  };
}
