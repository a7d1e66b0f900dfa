import isEqual from 'lodash/isEqual';
import isPlainObject from 'lodash/isPlainObject';
import mapValues from 'lodash/mapValues';
import { useEffect, useRef, useState } from 'react';
import { type UseFormReturn, useForm } from 'react-hook-form';
import type { View } from 'react-native';
import type { FieldPlaces } from '../../../common/form/fieldPlaces';
import { latestOnly } from '../../../common/latestOnly';
import { noteQuestion } from '../../../common/noteQuestion';
import { countDepartures } from '../../../common/person';
import { useIsStill } from '../../../common/ui/stillPage';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectPayment, selectTravelerData } from '../../store/payment/paymentSelectors';
import type { Traveler } from '../../store/payment/records';
import { unnamed } from '../../store/payment/travelerData';
import { selectIsSignedIn } from '../../store/session';
import { noteContract } from '../contractNames';
import { updateUmnrStatus } from '../paymentActions';
import { parseDate } from './birthDates';
import { emailState } from './emailState';
import { fillEmptyPlaces, isEmptyPlace } from './emptyPlaces';
import {
  type FormTraveler,
  getDefaultFormValues,
  getTravelerDataFromForm,
  type Passengers,
  type PassengerValues,
  prefixOf,
} from './formValues';
import { checkUmnrApi, type UmnrAnswer } from './minorsAlone';
import { personal, strangersPapers } from './ownPapers';
import { keepUnsent, updateTravelers } from './passengerRequests';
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
      const isSameFare = noteContract(getState);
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
      // A form that is filled anew names no field.
      callback: ({ name }) => void ((!name || name.endsWith('.BirthDate')) && check()),
    });
  }, [form, isIdle, check]);
  return check;
}

/** A profile may come late, as after a sign-in on this page: it fills the places where nobody is typed. */
export function useLateProfile({ form, records, valuesNow, read }: PassengerForm): void {
  const { dispatch, getState } = useAppStore();
  const { isPaxFilledFromProfile } = useAppSelector(selectTravelerData);
  const [wasSignedIn] = useState(useAppSelector(selectIsSignedIn));
  const isFilled = useRef(isPaxFilledFromProfile);
  useEffect(() => {
    const { travelerList, isTravelerValidated } = selectTravelerData(getState());
    // Confirmed travellers are not changed by a profile.
    if (isPaxFilledFromProfile && !isFilled.current && !isTravelerValidated) {
      const typed = form.getValues();
      const party = read(typed).travelers;
      dispatch(updateTravelers(fillEmptyPlaces(party, travelerList ?? []), false));
      records.current = selectTravelerData(getState()).travelerList ?? [];
      const travelers = valuesNow().travelers.map((one, index) => {
        const there = party[index];
        return there && isEmptyPlace(there) ? one : (typed.travelers[index] ?? one);
      });
      form.reset({ ...typed, travelers }, { keepErrors: wasSignedIn, keepTouched: wasSignedIn });
    }
    isFilled.current = isPaxFilledFromProfile;
  }, [isPaxFilledFromProfile, dispatch, getState, form, records, valuesNow, read, wasSignedIn]);
}

/** Puts somebody's own papers, or none, in the place of those that stand there. */
export function replacePapers(
  form: UseFormReturn<PassengerValues>,
  index: number,
  own: FormTraveler | undefined,
  fields: readonly (typeof personal)[number][] = personal,
): void {
  const there = form.getValues(`travelers.${index}`);
  for (const field of fields) {
    // Without a record its boxes would show once more what they held at first.
    const nothing = isPlainObject(there[field]) ? mapValues(there[field] as object, () => '') : null;
    const value = (own?.[field] ?? nothing) as never;
    form.setValue(`${prefixOf(index)}.${field}` as never, value, { shouldValidate: true });
  }
}

/** Takes away the papers of a member or a saved traveller over whom somebody else is typed. */
export function useOwnPapers({ form, records }: PassengerForm): void {
  const { getState } = useAppStore();
  useEffect(
    () =>
      form.subscribe({
        formState: { values: true },
        callback: ({ name }) => {
          const index = Number(/^travelers\D+(\d+)\D+(Name|BirthDate)$/.exec(name ?? '')?.[1] ?? -1);
          const [now, record] = [form.getValues().travelers[index], records.current[index]];
          if (!now || !record) return;
          const { airlines } = selectPayment(getState());
          const { savedTravelerList } = selectTravelerData(getState());
          const saved = record.MembershipId ? [record, ...savedTravelerList] : savedTravelerList;
          const [nobody] = getDefaultFormValues([unnamed(record)], null, airlines).travelers;
          replacePapers(form, index, nobody, strangersPapers(now, saved, airlines));
        },
      }),
    [form, records, getState],
  );
}

const UNFOLDED_MS = 50;

/** Scrolls to a field, once the section around it is open. */
export const showField = (places: FieldPlaces, name: string, scrollTo: (view: View) => void) =>
  setTimeout(() => {
    const view = places.viewOf(name);
    if (view) scrollTo(view);
  }, UNFOLDED_MS);

/** Shows the e-mail address that was refused, to be corrected. */
export function useRefusedAddress(
  { form }: PassengerForm,
  places: FieldPlaces,
  scrollTo: (view: View) => void,
): void {
  const { getState } = useAppStore();
  const isStill = useIsStill();
  useEffect(() => {
    const { refusedEmail } = emailState(getState);
    if (isStill || !refusedEmail || refusedEmail !== form.getValues('travelers.0.Email')) return;
    const timer = showField(places, `${prefixOf(0)}.Email`, scrollTo);
    return () => clearTimeout(timer);
  }, [isStill, getState, form, places, scrollTo]);
}

/** A step back and forward loses nothing. Leaving the page that edits one traveller changes nothing. */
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
