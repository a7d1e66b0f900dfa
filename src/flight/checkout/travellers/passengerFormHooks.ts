import isEqual from 'lodash/isEqual';
import isPlainObject from 'lodash/isPlainObject';
import mapValues from 'lodash/mapValues';
import { useEffect, useRef, useState } from 'react';
import { type UseFormReturn, useForm } from 'react-hook-form';
import type { View } from 'react-native';
import { latestOnly } from '../../../common/async/latestOnly';
import { rememberRequest } from '../../../common/async/rememberRequest';
import type { FieldPlaces } from '../../../common/form/fieldPlaces';
import { countSignOuts } from '../../../common/person';
import { useIsSnapshot } from '../../../common/ui/snapshotPage';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectPayment, selectTravelerData } from '../../store/payment/paymentSelectors';
import type { Traveler } from '../../store/payment/records';
import { blankTraveler } from '../../store/payment/travelerData';
import { selectIsSignedIn } from '../../store/session';
import { rememberContract } from '../contractNames';
import { updateUmnrStatus } from '../paymentActions';
import { parseDate } from './birthDates';
import { fillBlankTravelers, isBlankTraveler } from './blankTravelers';
import { emailState } from './emailState';
import {
  type FormTraveler,
  getDefaultFormValues,
  getTravelerDataFromForm,
  type Passengers,
  type PassengerValues,
  prefixOf,
} from './formValues';
import { storeUnsentTravelers, updateTravelers } from './passengerRequests';
import { personalFields, staleFields } from './personalFields';
import { savePaxDataIntoStorage } from './rememberedPassengers';
import { checkUmnrApi, type UmnrAnswer } from './unaccompaniedMinors';

export type PassengerForm = {
  form: UseFormReturn<PassengerValues>;
  records: { current: Traveler[] };
  /** Returns the current data of the store as form values. */
  getCurrentValues: () => PassengerValues;
  /** Returns what is typed, in the format of the store. */
  read: (values?: PassengerValues) => Passengers;
};

/** The returned form, ref and functions stay the same objects for the life of the page. */
export function usePassengerValues(isCubaAllowed: boolean): PassengerForm {
  const store = useAppStore();
  const [getCurrentValues] = useState(() => () => {
    const { travelerList, cubaDestinationDetail } = selectTravelerData(store.getState());
    return getDefaultFormValues(
      travelerList,
      cubaDestinationDetail,
      selectPayment(store.getState()).airlines,
    );
  });
  const form = useForm<PassengerValues>({
    defaultValues: useState(getCurrentValues)[0],
    mode: 'onBlur',
    shouldFocusError: false,
  });
  const records = useRef<Traveler[]>(selectTravelerData(store.getState()).travelerList ?? []);
  const [read] = useState(
    () =>
      (values = form.getValues()) =>
        getTravelerDataFromForm(records.current, values, isCubaAllowed),
  );
  return { form, records, getCurrentValues, read };
}

/**
 * Records whether this is a booking of unaccompanied minors, which depends on the birth dates and on the rules of the
 * fare. Returns the check. It is repeated on submit, because the saved data must carry the result.
 */
export function useMinorsCheck(form: UseFormReturn<PassengerValues>, isIdle: boolean) {
  const { getState, dispatch } = useAppStore();
  const [check] = useState(() => {
    const checks = latestOnly();
    return async (isPressed = false): Promise<UmnrAnswer> => {
      const { travelers } = form.getValues();
      if (!travelers.every(({ BirthDate }) => parseDate(BirthDate))) return null;
      const { isLatest } = checks.start();
      const isSameFare = rememberContract(getState);
      const answer = await dispatch(checkUmnrApi(travelers, isPressed));
      const { adults = 0, seniors = 0 } = selectPayment(getState()).criteria?.numTravelers ?? {};
      if (isLatest() && isSameFare())
        dispatch(updateUmnrStatus(adults + seniors > 0 && answer !== null && answer !== -1));
      return answer;
    };
  });
  useEffect(() => {
    if (isIdle) return;
    void check();
    return form.subscribe({
      formState: { values: true },
      // No field is named when the whole form is reset.
      callback: ({ name }) => void ((!name || name.endsWith('.BirthDate')) && check()),
    });
  }, [form, isIdle, check]);
  return check;
}

/** Fills empty places from a profile that arrives late, such as after a sign-in on this page. */
export function useLateProfile({ form, records, getCurrentValues, read }: PassengerForm): void {
  const { dispatch, getState } = useAppStore();
  const { isPaxFilledFromProfile } = useAppSelector(selectTravelerData);
  const [wasSignedIn] = useState(useAppSelector(selectIsSignedIn));
  const isFilled = useRef(isPaxFilledFromProfile);
  useEffect(() => {
    const { travelerList, isTravelerValidated } = selectTravelerData(getState());
    // A profile does not change confirmed travellers.
    if (isPaxFilledFromProfile && !isFilled.current && !isTravelerValidated) {
      const typed = form.getValues();
      const party = read(typed).travelers;
      dispatch(updateTravelers(fillBlankTravelers(party, travelerList ?? []), false));
      records.current = selectTravelerData(getState()).travelerList ?? [];
      const travelers = getCurrentValues().travelers.map((one, index) => {
        const currentTraveler = party[index];
        return currentTraveler && isBlankTraveler(currentTraveler) ? one : (typed.travelers[index] ?? one);
      });
      form.reset({ ...typed, travelers }, { keepErrors: wasSignedIn, keepTouched: wasSignedIn });
    }
    isFilled.current = isPaxFilledFromProfile;
  }, [isPaxFilledFromProfile, dispatch, getState, form, records, getCurrentValues, read, wasSignedIn]);
}

/** Replaces a traveller's personal fields with those of `replacement`, or clears them. */
export function replacePersonalFields(
  form: UseFormReturn<PassengerValues>,
  index: number,
  replacement: FormTraveler | undefined,
  fields: readonly (typeof personalFields)[number][] = personalFields,
): void {
  const currentTraveler = form.getValues(`travelers.${index}`);
  for (const field of fields) {
    // An object is emptied field by field. With null in its place, its inputs would show their initial values again.
    const nothing = isPlainObject(currentTraveler[field])
      ? mapValues(currentTraveler[field] as object, () => '')
      : null;
    const value = (replacement?.[field] ?? nothing) as never;
    form.setValue(`${prefixOf(index)}.${field}` as never, value, { shouldValidate: true });
  }
}

/** Clears the personal fields of a member or saved traveller once another person's name is typed over theirs. */
export function useClearStaleFields({ form, records }: PassengerForm): void {
  const { getState } = useAppStore();
  useEffect(
    () =>
      form.subscribe({
        formState: { values: true },
        callback: ({ name }) => {
          const index = Number(/^travelers\D+(\d+)\D+(Name|BirthDate)$/.exec(name ?? '')?.[1] ?? -1);
          const [typedTraveler, record] = [form.getValues().travelers[index], records.current[index]];
          if (!typedTraveler || !record) return;
          const { airlines } = selectPayment(getState());
          const { savedTravelerList } = selectTravelerData(getState());
          const saved = record.MembershipId ? [record, ...savedTravelerList] : savedTravelerList;
          const [blank] = getDefaultFormValues([blankTraveler(record)], null, airlines).travelers;
          replacePersonalFields(form, index, blank, staleFields(typedTraveler, saved, airlines));
        },
      }),
    [form, records, getState],
  );
}

const UNFOLDED_MS = 50;

/** Scrolls to a field, once the section around it is open. */
export const scrollToField = (places: FieldPlaces, name: string, scrollTo: (view: View) => void) =>
  setTimeout(() => {
    const view = places.viewOf(name);
    if (view) scrollTo(view);
  }, UNFOLDED_MS);

/** Scrolls to an e-mail address that was refused, so that it can be corrected. */
export function useRefusedEmail(
  { form }: PassengerForm,
  places: FieldPlaces,
  scrollTo: (view: View) => void,
): void {
  const { getState } = useAppStore();
  const isSnapshot = useIsSnapshot();
  useEffect(() => {
    const { refusedEmail } = emailState(getState);
    if (isSnapshot || !refusedEmail || refusedEmail !== form.getValues('travelers.0.Email')) return;
    const timer = scrollToField(places, `${prefixOf(0)}.Email`, scrollTo);
    return () => clearTimeout(timer);
  }, [isSnapshot, getState, form, places, scrollTo]);
}

/**
 * Keeps what was typed when the traveller leaves the page and returns. The store stays unchanged if only one traveller
 * was being edited.
 */
export function useSaveOnLeave({ records, read }: PassengerForm, editedIndex: number): void {
  const store = useAppStore();
  const isSnapshot = useIsSnapshot();
  useEffect(() => {
    if (isSnapshot) return;
    const isSamePerson = rememberRequest(() => [countSignOuts()]);
    return () => {
      if (!isSamePerson()) return;
      const typed = read();
      savePaxDataIntoStorage(typed);
      const { travelerList, cubaDestinationDetail } = selectTravelerData(store.getState());
      // The store holds other travellers by now: those that were sent, or those of another fare.
      const isReplaced = travelerList !== records.current;
      if (editedIndex >= 0 || isReplaced) return;
      const isSame = isEqual(typed, { travelers: travelerList, cubaDestinationDetail });
      if (!isSame) store.dispatch(storeUnsentTravelers(typed));
    };
  }, [isSnapshot, editedIndex, store, records, read]);
}
