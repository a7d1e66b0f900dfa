import cloneDeep from 'lodash/cloneDeep';
import isEqual from 'lodash/isEqual';
import { useEffect, useRef, useState } from 'react';
import { type UseFormReturn, useForm } from 'react-hook-form';
import type { View } from 'react-native';
import type { FieldPlaces } from '../../../common/form/fieldPlaces';
import { latestOnly } from '../../../common/latestOnly';
import { noteQuestion } from '../../../common/noteQuestion';
import { countDepartures } from '../../../common/person';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectPayment, selectTravelerData } from '../../store/payment/paymentSelectors';
import type { Traveler } from '../../store/payment/records';
import { selectIsSignedIn } from '../../store/session';
import { bookingLife } from '../bookingLife';
import { updateUmnrStatus } from '../paymentActions';
import { useIsStill } from '../stillPage';
import { parseDate } from './birthDates';
import {
  getDefaultFormValues,
  getTravelerDataFromForm,
  type Passengers,
  type PassengerValues,
  prefixOf,
  withTyped,
} from './formValues';
import { checkUmnrApi, type UmnrAnswer } from './minorsAlone';
import { keepUnsent } from './passengerRequests';
import { savePaxDataIntoStorage } from './rememberedPassengers';

/** The form, and the service's records that its travellers belong to. */
export type PassengerForm = {
  form: UseFormReturn<PassengerValues>;
  records: { current: Traveler[] };
  /** What the store holds at this moment, as the form's values. */
  valuesNow: () => PassengerValues;
  /** What is typed, as the store would hold it. */
  read: (values?: PassengerValues) => Passengers;
};

/** Makes the form. Everything that it gives stays the same for the life of the page. */
export function usePassengerValues(isCubaAllowed: boolean): PassengerForm {
  const store = useAppStore();
  const [valuesNow] = useState(() => () => {
    const { travelerList, cubaDestinationDetail } = selectTravelerData(store.getState());
    return getDefaultFormValues(
      travelerList,
      cubaDestinationDetail,
      selectPayment(store.getState()).airlines,
    );
  });
  const form = useForm<PassengerValues>({
    defaultValues: useState(valuesNow)[0],
    mode: 'onBlur',
    shouldFocusError: false,
  });
  const records = useRef<Traveler[]>(selectTravelerData(store.getState()).travelerList ?? []);
  const [read] = useState(
    () =>
      (values = form.getValues()) =>
        getTravelerDataFromForm(records.current, values, isCubaAllowed),
  );
  return { form, records, valuesNow, read };
}

/**
 * Marks the booking as one of minors alone, whenever the birth dates say so. Gives the check, which a press makes once
 * more: what is saved must bear the mark.
 */
export function useMinorsCheck(form: UseFormReturn<PassengerValues>, isIdle: boolean) {
  const { getState, dispatch } = useAppStore();
  const [check] = useState(() => {
    const checks = latestOnly();
    return async (isPressed = false): Promise<UmnrAnswer> => {
      const { travelers } = form.getValues();
      if (!travelers.every(({ BirthDate }) => parseDate(BirthDate))) return null;
      const { isLatest } = checks.start();
      const answer = await dispatch(checkUmnrApi(travelers, isPressed));
      const { adults = 0, seniors = 0 } = selectPayment(getState()).criteria?.numTravelers ?? {};
      if (isLatest()) dispatch(updateUmnrStatus(adults + seniors > 0 && answer !== null && answer !== -1));
      return answer;
    };
  });
  useEffect(() => {
    if (isIdle) return;
    void check();
    return form.subscribe({
      formState: { values: true },
      // A form that is filled anew names no field.
      callback: ({ name }) => void ((!name || name.endsWith('.BirthDate')) && check()),
    });
  }, [form, isIdle, check]);
  return check;
}

/** A profile may come late, as whoever signs in on this page brings his: it fills in nobody else's place. */
export function useLateProfile({ form, records, valuesNow }: PassengerForm): void {
  const { isPaxFilledFromProfile, travelerList } = useAppSelector(selectTravelerData);
  const [wasSignedIn] = useState(useAppSelector(selectIsSignedIn));
  const before = useRef<PassengerValues>(undefined);
  useEffect(() => {
    before.current = cloneDeep(form.getValues());
  }, [form]);
  const isFilled = useRef(isPaxFilledFromProfile);
  useEffect(() => {
    if (isPaxFilledFromProfile && !isFilled.current) {
      records.current = travelerList ?? [];
      const typed = form.getValues();
      form.reset(withTyped(valuesNow(), typed, before.current ?? typed), {
        keepErrors: wasSignedIn,
        keepTouched: wasSignedIn,
      });
    }
    isFilled.current = isPaxFilledFromProfile;
  }, [isPaxFilledFromProfile, travelerList, form, records, valuesNow, wasSignedIn]);
}

const UNFOLDED_MS = 50;

/** Scrolls to a field, once the section around it is open. */
export const showField = (places: FieldPlaces, name: string, scrollTo: (view: View) => void) =>
  setTimeout(() => {
    const view = places.viewOf(name);
    if (view) scrollTo(view);
  }, UNFOLDED_MS);

/** Whose address was refused comes here to correct it. */
export function useRefusedAddress(
  { form }: PassengerForm,
  places: FieldPlaces,
  scrollTo: (view: View) => void,
): void {
  const { getState } = useAppStore();
  const isStill = useIsStill();
  useEffect(() => {
    const { refusedEmail } = bookingLife(getState);
    if (isStill || !refusedEmail || refusedEmail !== form.getValues('travelers.0.Email')) return;
    const timer = showField(places, `${prefixOf(0)}.Email`, scrollTo);
    return () => clearTimeout(timer);
  }, [isStill, getState, form, places, scrollTo]);
}

/** A step back and forward loses nothing. Who leaves the editing of one traveller leaves him as he was. */
export function useKeptValues({ records, read }: PassengerForm, editedIndex: number): void {
  const store = useAppStore();
  const isStill = useIsStill();
  useEffect(() => {
    if (isStill) return;
    const isSamePerson = noteQuestion(() => [countDepartures()]);
    return () => {
      if (!isSamePerson()) return;
      const typed = read();
      savePaxDataIntoStorage(typed);
      const { travelerList, cubaDestinationDetail } = selectTravelerData(store.getState());
      // Sent, or of another fare.
      const isReplaced = travelerList !== records.current;
      if (editedIndex >= 0 || isReplaced) return;
      const isSame = isEqual(typed, { travelers: travelerList, cubaDestinationDetail });
      if (!isSame) store.dispatch(keepUnsent(typed));
    };
  }, [isStill, editedIndex, store, records, read]);
}
