import isEqual from 'lodash/isEqual';
import { useCallback, useEffect, useState } from 'react';
import { type FieldErrors, get } from 'react-hook-form';
import type { View } from 'react-native';
import { createFieldPlaces } from '../../../common/form/fieldPlaces';
import { logFailure } from '../../../common/safeLog';
import { singleFlight } from '../../../common/singleFlight';
import { useIsStill } from '../../../common/ui/stillPage';
import { useIsOpen } from '../../../common/ui/useIsOpen';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectPayment, selectTravelerData } from '../../store/payment/paymentSelectors';
import type { Traveler } from '../../store/payment/records';
import { fullName } from './emptyPlaces';
import { readFareTerms } from './fareTerms';
import { setPaxValue } from './fillFromSaved';
import { getDefaultFormValues, type Passengers, type PassengerValues, prefixOf } from './formValues';
import type { PartyQuestion } from './PartyQuestions';
import { validateTravelerOnSubmit } from './partyRules';
import {
  replacePapers,
  showField,
  useKeptValues,
  useLateProfile,
  useMinorsCheck,
  useOwnPapers,
  usePassengerValues,
  useRefusedAddress,
} from './passengerFormLife';
import { savePaxDataIntoStorage } from './rememberedPassengers';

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

type Options = {
  /** The only traveller to edit; -1 for all. */
  editedIndex: number;
  isCapture: boolean;
  onSubmit: (passengers: Passengers, values: PassengerValues) => void;
  scrollTo: (view: View) => void;
};

/** Which sections are closed. At first that are all but the edited one, or all behind the first two. */
function useFolding(count: number, editedIndex: number) {
  const [folded, setFolded] = useState<ReadonlySet<number>>(() => {
    const isFolded = (index: number) => (editedIndex < 0 ? index >= OPEN_AT_FIRST : index !== editedIndex);
    return new Set(Array.from({ length: count }, (_, index) => index).filter(isFolded));
  });
  const toggle = useCallback((index: number) => {
    setFolded((before) => {
      const after = new Set(before);
      if (!after.delete(index)) after.add(index);
      return after;
    });
  }, []);
  return { folded, setFolded, toggle };
}

/** The travellers of the fare as a form: what is folded, what is wrong, and what a press of "Continue" leads to. */
export function usePassengerForm({ editedIndex, isCapture, onSubmit, scrollTo }: Options) {
  const store = useAppStore();
  const isStill = useIsStill();
  const isOpen = useIsOpen();
  const data = useAppSelector(selectTravelerData);
  const [fare] = useState(() => readFareTerms(store.getState()));
  const [places] = useState(createFieldPlaces);
  const [question, ask] = useState<PartyQuestion | ''>('');
  const passengers = usePassengerValues(fare.isCubaAllowed);
  const { form, records, read } = passengers;

  const { folded, setFolded, toggle } = useFolding(isCapture ? 0 : records.current.length, editedIndex);
  const checkMinors = useMinorsCheck(form, isStill);
  useLateProfile(passengers);
  useOwnPapers(passengers);
  useEffect(() => {
    if (selectTravelerData(store.getState()).isTravelerValidated) void form.trigger();
  }, [form, store]);
  useRefusedAddress(passengers, places, scrollTo);
  useKeptValues(passengers, editedIndex);

  const showMistakes = ({ travelers, cubaDestinationDetail }: FieldErrors<PassengerValues>) => {
    const sections = records.current.map((_, index) => index);
    const first = sections.find((index) => travelers?.[index]);
    const [cubaField] = Object.keys(cubaDestinationDetail ?? {});
    let field = `cubaDestinationDetail.${cubaField}`;
    if (first !== undefined) {
      setFolded(new Set(sections.filter((index) => !travelers?.[index])));
      field = `${prefixOf(first)}.${fieldOrder.find((name) => get(travelers?.[first], name))}`;
    }
    showField(places, field, scrollTo);
  };

  const send = async (values: PassengerValues) => {
    const typed = read(values);
    const { travelers } = typed;
    savePaxDataIntoStorage(typed);
    const { error } = await validateTravelerOnSubmit(travelers, fare.departure, () => checkMinors(true));
    // Whoever has left during the check books another fare by now, or none.
    if (!isOpen()) return;
    if (error) ask(error === 'umnrmessage' ? 'umnrerror' : error);
    // What was typed during the wait has not been checked yet.
    else if (!isEqual(form.getValues(), values)) await form.handleSubmit(send, showMistakes)();
    else onSubmit(typed, values);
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
      if (isOpen()) onSubmit(read(), form.getValues());
    });
  };

  const fillFrom = (index: number, saved: Traveler) => {
    const set = (name: string, value: unknown, shouldValidate: boolean) =>
      form.setValue(name as never, value as never, { shouldValidate });
    const there = form.getValues(`travelers.${index}`);
    if (there.FirstName && fullName(there) !== fullName(saved)) {
      // Not every saved traveller has a birth date or a passport, and those of somebody else must not stay.
      const { airlines } = selectPayment(store.getState());
      replacePapers(form, index, getDefaultFormValues([saved], null, airlines).travelers[0]);
    }
    setPaxValue(index, saved, set, fare);
  };

  return { form, places, fare, data, folded, toggle, question, answer, submit, fillFrom };
}
