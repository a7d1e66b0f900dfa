import isEqual from 'lodash/isEqual';
import { useCallback, useEffect, useState } from 'react';
import { type FieldErrors, get } from 'react-hook-form';
import type { View } from 'react-native';
import { ignoreWhileRunning } from '../../../common/async/ignoreWhileRunning';
import { createFieldPlaces } from '../../../common/form/fieldPlaces';
import { logFailure } from '../../../common/safeLog';
import { useIsSnapshot } from '../../../common/ui/snapshotPage';
import { useIsMounted } from '../../../common/ui/useIsMounted';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectPayment, selectTravelerData } from '../../store/payment/paymentSelectors';
import type { Traveler } from '../../store/payment/records';
import { fullName } from './blankTravelers';
import { readFareTerms } from './fareTerms';
import { setPaxValue } from './fillFromSaved';
import { getDefaultFormValues, type Passengers, type PassengerValues, prefixOf } from './formValues';
import type { PartyQuestion } from './PartyQuestions';
import { validateTravelerOnSubmit } from './partyRules';
import {
  replacePersonalFields,
  scrollToField,
  useClearStaleFields,
  useLateProfile,
  useMinorsCheck,
  usePassengerValues,
  useRefusedEmail,
  useSaveOnLeave,
} from './passengerFormHooks';
import { savePaxDataIntoStorage } from './rememberedPassengers';

/** Order in which a section's fields are searched for the first mistake. */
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
  /** Index of the only traveller to edit, or -1 for all. */
  editedIndex: number;
  isCapture: boolean;
  onSubmit: (passengers: Passengers, values: PassengerValues) => void;
  scrollTo: (view: View) => void;
};

/** Holds which sections are collapsed. Initially all except the edited one, or all after the first two. */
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

export function usePassengerForm({ editedIndex, isCapture, onSubmit, scrollTo }: Options) {
  const store = useAppStore();
  const isSnapshot = useIsSnapshot();
  const isOpen = useIsMounted();
  const data = useAppSelector(selectTravelerData);
  const [fare] = useState(() => readFareTerms(store.getState()));
  const [places] = useState(createFieldPlaces);
  const [question, setQuestion] = useState<PartyQuestion | ''>('');
  const passengers = usePassengerValues(fare.isCubaAllowed);
  const { form, records, read } = passengers;

  const { folded, setFolded, toggle } = useFolding(isCapture ? 0 : records.current.length, editedIndex);
  const checkMinors = useMinorsCheck(form, isSnapshot);
  useLateProfile(passengers);
  useClearStaleFields(passengers);
  useEffect(() => {
    if (selectTravelerData(store.getState()).isTravelerValidated) void form.trigger();
  }, [form, store]);
  useRefusedEmail(passengers, places, scrollTo);
  useSaveOnLeave(passengers, editedIndex);

  const showErrors = ({ travelers, cubaDestinationDetail }: FieldErrors<PassengerValues>) => {
    const sections = records.current.map((_, index) => index);
    const first = sections.find((index) => travelers?.[index]);
    const [cubaField] = Object.keys(cubaDestinationDetail ?? {});
    let field = `cubaDestinationDetail.${cubaField}`;
    if (first !== undefined) {
      setFolded(new Set(sections.filter((index) => !travelers?.[index])));
      field = `${prefixOf(first)}.${fieldOrder.find((name) => get(travelers?.[first], name))}`;
    }
    scrollToField(places, field, scrollTo);
  };

  const send = async (values: PassengerValues) => {
    const typed = read(values);
    const { travelers } = typed;
    savePaxDataIntoStorage(typed);
    const { error } = await validateTravelerOnSubmit(travelers, fare.departure, () => checkMinors(true));
    // The traveller left the page during the check, and may be booking another fare by now.
    if (!isOpen()) return;
    if (error) setQuestion(error === 'umnrmessage' ? 'umnrerror' : error);
    // Input typed during the check has not been validated yet.
    else if (!isEqual(form.getValues(), values)) await form.handleSubmit(send, showErrors)();
    else onSubmit(typed, values);
  };
  const [once] = useState(() => ignoreWhileRunning((run: () => Promise<void>) => run()));
  const submit = () => {
    setQuestion('');
    once(form.handleSubmit(send, showErrors)).catch((error) =>
      logFailure('Failed to submit the traveller form', error),
    );
  };

  const answer = (isConfirmed?: boolean) => {
    const canConfirm = !selectPayment(store.getState()).IsEnableUmnrUnder18Validation;
    setQuestion('');
    if (question !== 'umnrconfirm' || isConfirmed !== true || !canConfirm) return;
    void once(async () => {
      await checkMinors();
      if (isOpen()) onSubmit(read(), form.getValues());
    });
  };

  const fillFrom = (index: number, saved: Traveler) => {
    const set = (name: string, value: unknown, shouldValidate: boolean) =>
      form.setValue(name as never, value as never, { shouldValidate });
    const currentTraveler = form.getValues(`travelers.${index}`);
    if (currentTraveler.FirstName && fullName(currentTraveler) !== fullName(saved)) {
      // A saved traveller may lack a birth date or passport, and the previous person's must not remain.
      const { airlines } = selectPayment(store.getState());
      replacePersonalFields(form, index, getDefaultFormValues([saved], null, airlines).travelers[0]);
    }
    setPaxValue(index, saved, set, fare);
  };

  return { form, places, fare, data, folded, toggle, question, answer, submit, fillFrom };
}
