import { memo, useCallback, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormKit } from '../../../common/form/FormKit';
import { useColors } from '../../../common/ui/colors';
import { useAppSelector } from '../../store/hooks';
import { selectPayment } from '../../store/payment/paymentSelectors';
import type { Traveler } from '../../store/payment/records';
import { selectIsSignedIn } from '../../store/session';
import { reportFieldChange } from '../reportFieldChange';
import { CubaFields } from './CubaFields';
import type { FareTerms } from './fareTerms';
import { type Passengers, type PassengerValues, prefixOf, withPlainNames } from './formValues';
import { ValidationPopupV2 } from './PartyQuestions';
import { SavedTravelerPopupV2 } from './SavedTravelerPopup';
import { SinglePaxFieldsV2 } from './SinglePaxFields';
import { SinglePaxHeaderV2, travellerTitle } from './SinglePaxHeader';
import { travellerStyles } from './travellerStyles';
import { usePassengerForm } from './usePassengerForm';
import { useSubmitCount } from './useSubmitCount';

type SectionProps = {
  index: number;
  type: Traveler['Type'];
  fare: FareTerms;
  isOpen: boolean;
  isAlone: boolean;
  hasSaved: boolean;
  isEditPax: boolean;
  isCapture: boolean;
  getValues: () => PassengerValues;
  onToggle: (index: number) => void;
  onOpenSaved: (index: number) => void;
};

/** Memoised, so that typing in one section does not re-render the others. */
const Section = memo(function Section(props: SectionProps) {
  const { index, type, fare, isOpen, isAlone, hasSaved, onToggle, onOpenSaved } = props;
  const styles = travellerStyles(useColors());
  const prefix = prefixOf(index);
  return (
    <View style={styles.card} testID={`traveler-${index}`}>
      <SinglePaxHeaderV2
        prefix={prefix}
        title={travellerTitle(index, type, fare.paxDates)}
        isOpen={isOpen}
        isAlone={isAlone}
        hasSaved={hasSaved}
        onToggle={() => onToggle(index)}
        onOpenSaved={() => onOpenSaved(index)}
      />
      {/* Stays mounted while collapsed, because its fields are still part of the form. */}
      <View style={isOpen ? [localStyles.open, hasSaved && localStyles.belowButton] : localStyles.folded}>
        <SinglePaxFieldsV2
          prefix={prefix}
          index={index}
          type={type}
          fare={fare}
          isEditPax={props.isEditPax}
          isCapture={props.isCapture}
          getValues={props.getValues}
        />
      </View>
    </View>
  );
});

type FormProps = {
  submitCount: number;
  editedIndex: number;
  isEditPax: boolean;
  isCapture: boolean;
  onSubmit: (passengers: Passengers, values: PassengerValues) => void;
  scrollTo: (view: View) => void;
};

export function PaxFormV2({ submitCount, isEditPax, isCapture, ...options }: FormProps) {
  const { form, places, fare, data, folded, toggle, question, answer, submit, fillFrom } = usePassengerForm({
    ...options,
    isCapture,
  });
  useSubmitCount(submitCount, submit);
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const isUnder18Refused = useAppSelector((state) => selectPayment(state).IsEnableUmnrUnder18Validation);
  const [savedListFor, setSavedListFor] = useState(-1);
  const { getValues } = form;
  const readValues = useCallback(() => getValues(), [getValues]);
  const message = useRef<View>(null);
  const { savedTravelerList } = data;
  const savedTypes = useMemo(
    () => new Set(isSignedIn ? savedTravelerList?.map(({ Type }) => Type) : []),
    [isSignedIn, savedTravelerList],
  );
  const travelers = data.travelerList ?? [];
  const chosen = travelers[savedListFor];

  return (
    <FormKit
      form={form}
      reportField={reportFieldChange}
      places={places}
      isTravelerValidated={data.isTravelerValidated}
    >
      <View style={localStyles.sections}>
        {travelers.map(({ Type }, index) => (
          <Section
            // biome-ignore lint/suspicious/noArrayIndexKey: travellers are identified by their position
            key={index}
            index={index}
            type={Type}
            fare={fare}
            isOpen={travelers.length === 1 || !folded.has(index)}
            isAlone={travelers.length === 1}
            hasSaved={savedTypes.has(Type)}
            isEditPax={isEditPax}
            isCapture={isCapture}
            getValues={readValues}
            onToggle={toggle}
            onOpenSaved={setSavedListFor}
          />
        ))}
        {fare.isCubaAllowed && <CubaFields getValues={readValues} isCapture={isCapture} />}
        <View ref={message} onLayout={() => question && message.current && options.scrollTo(message.current)}>
          <ValidationPopupV2
            name={question}
            closePopup={answer}
            IsEnableUmnrUnder18Validation={isUnder18Refused}
          />
        </View>
      </View>
      {chosen && (
        <SavedTravelerPopupV2
          saved={savedTravelerList.filter(({ Type }) => Type === chosen.Type).map(withPlainNames)}
          present={getValues().travelers[savedListFor] ?? chosen}
          onChoose={(saved) => fillFrom(savedListFor, saved)}
          onClose={() => setSavedListFor(-1)}
        />
      )}
    </FormKit>
  );
}

const localStyles = StyleSheet.create({
  sections: { gap: 12 },
  open: { paddingTop: 8, paddingBottom: 4 },
  belowButton: { paddingTop: 16 },
  folded: { display: 'none' },
});
