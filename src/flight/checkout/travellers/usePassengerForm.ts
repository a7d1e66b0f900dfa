import cloneDeep from 'lodash/cloneDeep';
import isEqual from 'lodash/isEqual';
import { useCallback, useEffect, useRef, useState } from 'react';
import { type FieldErrors, get, type UseFormReturn, useForm } from 'react-hook-form';
import type { View } from 'react-native';
import { createFieldPlaces } from '../../../common/form/fieldPlaces';
import { latestOnly } from '../../../common/latestOnly';
import { noteQuestion } from '../../../common/noteQuestion';
import { countDepartures } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { singleFlight } from '../../../common/singleFlight';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectPayment, selectTravelerData } from '../../store/payment/paymentSelectors';
import type { Traveler } from '../../store/payment/records';
import { selectIsSignedIn } from '../../store/session';
import { bookingLife } from '../bookingLife';
import { updateUmnrStatus } from '../paymentActions';
import { useIsStill } from '../stillPage';
import { parseDate } from './birthDates';
import { checkUmnrApi, type UmnrAnswer } from './checkUmnr';
import { readFareTerms } from './fareTerms';
import {
  getDefaultFormValues,
  getTravelerDataFromForm,
  type Passengers,
  type PassengerValues,
  prefixOf,
  withTyped,
} from './formValues';
import {
  anyTravelerAbove18,
  checkDuplicateTravelerName,
  isAllPaxUmnr,
  isAnyAdultTravelerUnder11,
} from './partyRules';
import { keepUnsent } from './passengerServices';
import { savePaxDataIntoStorage } from './paxStorage';
import { setPaxValue } from './savedTraveler';
import type { PartyQuestion } from './ValidationPopupV2';

/** In this order a section's first mistake is looked for. */
const fieldOrder = [
  'FirstName',
  'MiddleName',
  'LastName',
  'BirthDate',
  'Gender',
  'Email',
  'PassportDetails.Number',
  'PassportDetails.IssueDate',
  'PassportDetails.ExpiryDate',
  'PassportDetails.IssueCountry',
  'KTNDetails.KTN',
  'KTNDetails.TSARedressNumber',
  'KTNDetails.RedressCountry',
  'KTNDetails.KTNCountry',
];

const OPEN_AT_FIRST = 2;
const UNFOLDED_MS = 50;

type Options = {
  /** The traveller who alone is edited; -1 for all. */
  editedIndex: number;
  isCapture: boolean;
  onSubmit: (passengers: Passengers, values: PassengerValues) => void;
  scrollTo: (view: View) => void;
};

/**
 * Marks the booking as one of minors alone, whenever the birth dates say so. Gives the check, which a press makes once
 * more: what is saved must bear the mark.
 */
function useMinorsCheck(form: UseFormReturn<PassengerValues>, isIdle: boolean) {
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

/** The travellers of the fare as a form: what is folded, what is wrong, and what a press of "Continue" leads to. */
export function usePassengerForm({ editedIndex, isCapture, onSubmit, scrollTo }: Options) {
  const store = useAppStore();
  const isStill = useIsStill();
  const data = useAppSelector(selectTravelerData);
  const [fare] = useState(() => readFareTerms(store.getState()));
  const [places] = useState(createFieldPlaces);
  const [question, ask] = useState<PartyQuestion | ''>('');
  const valuesNow = () => {
    const { travelerList, cubaDestinationDetail } = selectTravelerData(store.getState());
    return getDefaultFormValues(
      travelerList,
      cubaDestinationDetail,
      selectPayment(store.getState()).airlines,
    );
  };
  const form = useForm<PassengerValues>({
    defaultValues: useState(valuesNow)[0],
    mode: 'onBlur',
    shouldFocusError: false,
  });
  /** The service's records that the form's travellers belong to. */
  const records = useRef<Traveler[]>(data.travelerList ?? []);
  const read = (values = form.getValues()) =>
    getTravelerDataFromForm(records.current, values, fare.isCubaAllowed);

  const [folded, setFolded] = useState<ReadonlySet<number>>(() => {
    const isFolded = (index: number) => (editedIndex < 0 ? index >= OPEN_AT_FIRST : index !== editedIndex);
    return new Set(isCapture ? [] : records.current.map((_, index) => index).filter(isFolded));
  });
  const toggle = useCallback((index: number) => {
    setFolded((before) => {
      const after = new Set(before);
      if (!after.delete(index)) after.add(index);
      return after;
    });
  }, []);

  const checkMinors = useMinorsCheck(form, isStill);

  // A profile may come late. Whoever signs in on this page finds his own travellers; what is typed from then on stays.
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const [wasSignedIn] = useState(isSignedIn);
  const before = useRef<PassengerValues>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each sign-in asks for a profile
  useEffect(() => {
    before.current = cloneDeep(form.getValues());
  }, [isSignedIn, form]);
  const isFilled = useRef(data.isPaxFilledFromProfile);
  useEffect(() => {
    if (data.isPaxFilledFromProfile && !isFilled.current) {
      records.current = data.travelerList ?? [];
      const typed = form.getValues();
      form.reset(withTyped(latest.current.valuesNow(), typed, before.current ?? typed), {
        keepErrors: wasSignedIn,
        keepTouched: wasSignedIn,
      });
    }
    isFilled.current = data.isPaxFilledFromProfile;
  }, [data.isPaxFilledFromProfile, data.travelerList, form, wasSignedIn]);

  const latest = useRef({ read, valuesNow });
  useEffect(() => {
    latest.current = { read, valuesNow };
  });
  useEffect(() => {
    if (selectTravelerData(store.getState()).isTravelerValidated) void form.trigger();
  }, [form, store]);
  // Whose address was refused comes here to correct it.
  useEffect(() => {
    const { refusedEmail } = bookingLife(store.getState);
    if (isStill || !refusedEmail || refusedEmail !== form.getValues('travelers.0.Email')) return;
    const timer = setTimeout(() => {
      const view = places.viewOf(`${prefixOf(0)}.Email`);
      if (view) scrollTo(view);
    }, UNFOLDED_MS);
    return () => clearTimeout(timer);
  }, [isStill, store, form, places, scrollTo]);
  // A step back and forward loses nothing. Who leaves the editing of one traveller leaves him as he was.
  useEffect(() => {
    if (isStill) return;
    const isSamePerson = noteQuestion(() => [countDepartures()]);
    return () => {
      if (!isSamePerson()) return;
      const typed = latest.current.read();
      savePaxDataIntoStorage(typed);
      const { travelerList, cubaDestinationDetail } = selectTravelerData(store.getState());
      // Sent, or of another fare.
      const isReplaced = travelerList !== records.current;
      if (editedIndex >= 0 || isReplaced) return;
      const isSame = isEqual(typed, { travelers: travelerList, cubaDestinationDetail });
      if (!isSame) store.dispatch(keepUnsent(typed));
    };
  }, [isStill, editedIndex, store]);

  const showMistakes = ({ travelers, cubaDestinationDetail }: FieldErrors<PassengerValues>) => {
    const sections = records.current.map((_, index) => index);
    const first = sections.find((index) => travelers?.[index]);
    const [cubaField] = Object.keys(cubaDestinationDetail ?? {});
    let field = `cubaDestinationDetail.${cubaField}`;
    if (first !== undefined) {
      setFolded(new Set(sections.filter((index) => !travelers?.[index])));
      field = `${prefixOf(first)}.${fieldOrder.find((name) => get(travelers?.[first], name))}`;
    }
    setTimeout(() => {
      const view = places.viewOf(field);
      if (view) scrollTo(view);
    }, UNFOLDED_MS);
  };

  const send = async (values: PassengerValues) => {
    const passengers = read(values);
    const { travelers } = passengers;
    savePaxDataIntoStorage(passengers);
    const hasAdult = anyTravelerAbove18(fare.departure, travelers);
    if (checkDuplicateTravelerName(travelers)) ask('duplicatename');
    else if (hasAdult && isAnyAdultTravelerUnder11(fare.departure, travelers)) ask('adultminage');
    else if (isAllPaxUmnr(fare.departure, travelers)) ask('umnrconfirm');
    else if (hasAdult) onSubmit(passengers, values);
    else {
      const answer = await checkMinors(true);
      if (answer === null || answer === -1) ask('umnrerror');
      // What was typed during the wait has not been checked yet.
      else if (!isEqual(form.getValues(), values)) await form.handleSubmit(send, showMistakes)();
      else onSubmit(passengers, values);
    }
  };
  const [once] = useState(() => singleFlight((run: () => Promise<void>) => run()));
  const submit = () => {
    ask('');
    once(form.handleSubmit(send, showMistakes)).catch((error) => logFailure('The travellers', error));
  };

  const answer = (goesOn?: boolean) => {
    const mayGoOn = !selectPayment(store.getState()).IsEnableUmnrUnder18Validation;
    ask('');
    if (question !== 'umnrconfirm' || goesOn !== true || !mayGoOn) return;
    void once(async () => {
      await checkMinors();
      onSubmit(read(), form.getValues());
    });
  };

  const fillFrom = (index: number, saved: Traveler) => {
    const set = (name: string, value: unknown, shouldValidate: boolean) =>
      form.setValue(name as never, value as never, { shouldValidate });
    const { FirstName, LastName } = form.getValues(`travelers.${index}`);
    const isAnother = FirstName !== saved.FirstName || LastName !== saved.LastName;
    // Not every saved traveller has a birth date, and that of somebody else is none of his.
    if (FirstName && isAnother) set(`${prefixOf(index)}.BirthDate`, '', false);
    setPaxValue(index, saved, set, fare);
  };

  return { form, places, fare, data, folded, toggle, question, answer, submit, fillFrom };
}
