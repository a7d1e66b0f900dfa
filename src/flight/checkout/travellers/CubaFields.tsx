import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { ErrorLine, errorProps, FieldBox, useFieldPlace, useFocus } from '../../../common/form/FieldFrame';
import { FormFieldV2 } from '../../../common/form/FormField';
import { formFieldStyles } from '../../../common/form/formFieldStyles';
import { MASKED } from '../../../common/form/masks';
import { useField } from '../../../common/form/useField';
import type { Option } from '../../../common/tables/option';
import { withColon } from '../../../common/text/withColon';
import { Choices, RadioMark } from '../../../common/ui/Choices';
import { themed, useColors } from '../../../common/ui/colors';
import { Mark } from '../../../common/ui/Mark';
import { PressArea } from '../../../common/ui/PressArea';
import { Sheet } from '../../../common/ui/Sheet';
import { fullName } from './blankTravelers';
import { validateCubaPerson, validateCubaReason } from './fieldRules';
import type { PassengerValues } from './formValues';
import { travellerStyles } from './travellerStyles';

const SANCTIONS_PAGE =
  'https://home.treasury.gov/policy-issues/financial-sanctions/sanctions-programs-and-country-information';

const REASONS = [
  'FAMLY',
  'GOVMT',
  'JOURN',
  'EDUCA',
  'RELIG',
  'SUPRT',
  'HUMAN',
  'PRIRM',
  'INFOR',
  'EXPRT',
] as const;

function reasons(): Option<string>[] {
  const t = globalThis.iLn.TravelerResources;
  const none = { value: 'Select', text: t.TravelReason };
  return [none, ...REASONS.map((value) => ({ value, text: t[`TravelReason${value}`] }))];
}

type PickerProps = { names: string[]; present: string; onDone: (name: string) => void; onClose: () => void };

/** Sheet to pick one of the travellers or type another name. */
function CubaNameSelect({ names, present, onDone, onClose }: PickerProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const shared = travellerStyles(colors);
  const { SelectTraveler, EnterNameHere, Done } = globalThis.iLn.PaymentResources;
  const isOther = Boolean(present) && !names.includes(present);
  const [choice, setChoice] = useState(isOther ? names.length : Math.max(names.indexOf(present), 0));
  const [typed, setTyped] = useState(isOther ? present : '');
  const isTyped = choice === names.length;
  const { hasFocus, onFocus, endFocus } = useFocus();
  const footer = (
    <PressArea
      style={[shared.filled, styles.done]}
      onPress={() => onDone(isTyped ? typed.trim() : names[choice]!)}
    >
      <Text style={shared.filledText}>{Done}</Text>
    </PressArea>
  );
  return (
    <Sheet title={SelectTraveler} onRequestClose={onClose} footer={footer}>
      <View style={styles.body}>
        <Choices
          label={SelectTraveler}
          choices={[...names, EnterNameHere].map((label, value) => ({ value, label }))}
          value={choice}
          onChange={setChoice}
          draw={({ label }, isChosen) => (
            <>
              <RadioMark isChosen={isChosen} />
              <Text style={shared.text}>{label}</Text>
            </>
          )}
        />
        <FieldBox labelPosition="above" status="" hasFocus={hasFocus}>
          <TextInput
            value={typed}
            onChangeText={(name) => {
              setTyped(name);
              setChoice(names.length);
            }}
            placeholder={EnterNameHere}
            placeholderTextColor={colors.textFaint}
            accessibilityLabel={EnterNameHere}
            autoCorrect={false}
            onFocus={onFocus}
            onBlur={endFocus}
            style={formFieldStyles(colors).text}
          />
        </FieldBox>
      </View>
    </Sheet>
  );
}

type CubaProps = { getValues: () => PassengerValues; isCapture: boolean };

function CertifiedPerson({ getValues, isCapture }: CubaProps) {
  const name = 'cubaDestinationDetail.CertifiedPerson';
  const colors = useColors();
  const styles = sheet(colors);
  const { field, error, errorClass } = useField({ name, validate: validateCubaPerson });
  const [isOpen, setOpen] = useState(false);
  const { view } = useFieldPlace(name, () => setOpen(true));
  const person = isCapture ? MASKED : String(field.value ?? '');
  const close = () => {
    setOpen(false);
    field.onBlur();
  };
  return (
    <View ref={view} collapsable={false}>
      <PressArea
        onPress={() => setOpen(true)}
        accessibilityLabel={`${withColon(globalThis.iLn.PaymentResources.SelectTraveler)} ${person}`}
        {...errorProps(name, error)}
      >
        <FieldBox labelPosition="above" status={errorClass}>
          <Text style={[styles.person, !person && styles.prompt]}>
            {person || globalThis.iLn.TravelerResources.FirstCertifiedPerson}
          </Text>
          <View style={styles.mark}>
            <Mark name="down" size={18} color={colors.textSoft} />
          </View>
        </FieldBox>
      </PressArea>
      <ErrorLine name={name} error={error} />
      {isOpen && (
        <CubaNameSelect
          names={getValues()
            .travelers.filter(({ FirstName, LastName }) => FirstName && LastName)
            .map(fullName)}
          present={person}
          onDone={(chosen) => {
            field.onChange(chosen);
            close();
          }}
          onClose={close}
        />
      )}
    </View>
  );
}

/** Fields for trips to Cuba, where a traveller has to certify the party's reason for travel. */
export function CubaFields({ getValues, isCapture }: CubaProps) {
  const shared = travellerStyles(useColors());
  const t = globalThis.iLn.PaymentResources;
  return (
    <View style={[shared.card, shared.fields]} testID="cuba-fields">
      <Text role="heading" style={shared.groupTitle}>
        {t.CubaTravel}
      </Text>
      <View style={localStyles.person}>
        <Text style={shared.text}>{`${t.IText},`}</Text>
        <CertifiedPerson getValues={getValues} isCapture={isCapture} />
      </View>
      <Text style={shared.text}>{`${t.CubaConfirmationText}.`}</Text>
      <FormFieldV2
        name="cubaDestinationDetail.ReasonToTravel"
        fieldType="select"
        label=""
        validate={validateCubaReason}
        meta={{ options: reasons() }}
        isCapture={isCapture}
      />
      <PressArea
        style={localStyles.more}
        accessibilityRole="link"
        onPress={() => globalThis.openURL?.(SANCTIONS_PAGE, t.MoreInfoText)}
      >
        <Text style={shared.link}>{t.MoreInfoText}</Text>
      </PressArea>
    </View>
  );
}

const localStyles = StyleSheet.create({
  person: { gap: 6 },
  more: { minHeight: 44, justifyContent: 'center' },
});

const sheet = themed((colors) =>
  StyleSheet.create({
    body: { padding: 16, gap: 12 },
    done: { margin: 12 },
    person: { flex: 1, paddingHorizontal: 10, fontSize: 16, color: colors.text },
    prompt: { color: colors.textFaint },
    mark: { marginRight: 12 },
  }),
);
