import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toCamelCase } from '../../../../common/text/toCamelCase';
import { LiveRegion } from '../../../../common/ui/LiveRegion';
import { Mark } from '../../../../common/ui/Mark';
import { useRefresh } from '../../../../common/ui/mountedRoots';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { Button } from '../../../../kit/controls/Button';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { getBoardingPassPaxDetails } from '../../../domain/boardingPass/availability';
import type { BoardingPassAvailability } from '../../../domain/records/boardingPassAnswers';
import { FormField } from '../../kit/form/TripsFormField';
import type { PassLog } from '../passLog';
import { CountryField } from './CountryField';
import { DateField } from './DateField';
import { inputTestId, type PickerFieldProps } from './PickerField';
import type { PassportField } from './passportRecords';

/** Delay of the error after the field is left, in ms. An earlier error would move a control that is being pressed. */
const ERROR_DELAY_MS = 200;

type NumberFieldProps = Pick<PickerFieldProps, 'field' | 'onChange'>;

/**
 * Field for the passport number. While the traveller types a new number, errors only appear once the field is left,
 * because a half-typed number is usually invalid.
 */
function NumberField({ field, onChange }: NumberFieldProps) {
  const { id, type, label, placeholder, value, displayValue, error } = field;
  const texts = globalThis.iLn.SelfServeResources;
  const [wasBlurred, setBlurred] = useState(Boolean(value));
  const errorTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(errorTimer.current), []);
  return (
    <FormField
      id={id}
      type={type}
      label={texts[label]}
      placeholder={texts[placeholder]}
      value={displayValue}
      error={wasBlurred ? error : undefined}
      onValueChange={(_, text) => onChange(text)}
      onBlur={() => {
        onChange(value);
        errorTimer.current = setTimeout(() => setBlurred(true), ERROR_DELAY_MS);
      }}
      autoComplete="off"
      // Otherwise the keyboard may remember the passport number and suggest it elsewhere.
      autoCorrect={false}
      testID={inputTestId(id)}
    />
  );
}

const fieldViews = { NONE: NumberField, COUNTRY_PICKER: CountryField, DATE_PICKER: DateField };
type FieldKind = keyof typeof fieldViews;

type OnChangeField = (paxOrder: number, fieldId: string, value?: string, displayValue?: string) => void;

type CellProps = Omit<PickerFieldProps, 'onChange'> & { paxOrder: number; onChangeField: OnChangeField };

/** Only renders again if its own field or the host's settings, such as the language, change. */
const FieldCell = memo(({ paxOrder, onChangeField, ...fieldProps }: CellProps) => {
  useRefresh();
  const { id, modalInputType = 'NONE' } = fieldProps.field;
  const Field = fieldViews[modalInputType as FieldKind];
  return (
    <View style={cellStyle}>
      <Field
        {...fieldProps}
        onChange={(value, displayValue) => onChangeField(paxOrder, id, value, displayValue)}
      />
    </View>
  );
});
const cellStyle = { flex: 1, minWidth: 0 };

type PassportFormProps = {
  paxOrder: number;
  guid: string;
  availability?: BoardingPassAvailability | null;
  fields: readonly PassportField[];
  disabled: boolean;
  buttonText?: string;
  /** Error found when the passports of all travellers were checked together. */
  errorMessage?: string | null;
  isNewer: boolean;
  log: PassLog;
  onChangeField: OnChangeField;
  onButtonPress: (paxOrder: number) => void;
};

/** Passport fields of one traveller. The parent component keeps the values. */
export function PassportForm({ paxOrder, fields, errorMessage, ...props }: PassportFormProps) {
  const styles = sheet(useKitColors());
  const { FirstName = '', LastName = '' } = getBoardingPassPaxDetails(props.availability, paxOrder) ?? {};
  const rows = [0, 1, 2, 3].map((row) => fields.filter(({ fieldGroup }) => fieldGroup === row));
  return (
    <View style={styles.form} testID="passport-form">
      <View style={styles.nameBar}>
        <ResponsiveText style={styles.name} accessibilityRole="header">
          {toCamelCase(`${FirstName} ${LastName}`)}
        </ResponsiveText>
      </View>
      {rows.map(
        ([first, ...others]) =>
          first && (
            <View key={first.fieldGroup} style={styles.row}>
              {[first, ...others].map((field) => (
                <FieldCell
                  key={field.id}
                  field={field}
                  paxOrder={paxOrder}
                  guid={props.guid}
                  isNewer={props.isNewer}
                  log={props.log}
                  onChangeField={props.onChangeField}
                />
              ))}
            </View>
          ),
      )}
      {Boolean(errorMessage) && (
        <LiveRegion role="alert" style={styles.error}>
          <Mark name="warning" size={normalize(18)} color={styles.errorText.color} />
          <ResponsiveText style={styles.errorText}>{errorMessage}</ResponsiveText>
        </LiveRegion>
      )}
      <Button
        type="PRIMARY"
        block
        haptics
        disabled={props.disabled}
        onPress={() => props.onButtonPress(paxOrder)}
        containerStyle={styles.button}
        testID="continue-button"
      >
        {props.buttonText || globalThis.iLn.SelfServeResources.Continue}
      </Button>
    </View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    form: { gap: normalizeHeight(16) },
    nameBar: {
      paddingVertical: normalizeHeight(10),
      paddingHorizontal: normalizeWidth(12),
      borderRadius: 4,
      backgroundColor: colors.HighlightBackground,
    },
    name: { fontSize: 14, fontWeight: 'bold', color: colors.Text.Primary },
    row: { flexDirection: 'row', gap: normalizeWidth(12) },
    error: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(8) },
    errorText: { flex: 1, fontSize: 13, color: colors.Input.Error },
    button: { minHeight: 44, marginTop: normalizeHeight(8) },
  }),
);
