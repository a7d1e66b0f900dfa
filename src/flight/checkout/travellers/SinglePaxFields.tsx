import type { TextInputProps } from 'react-native';
import { Text, View } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import type { TravelerType } from '../../store/payment/records';
import { DateFieldV2 } from './DateField';
import { type FareTerms, hasOptionalRequests } from './fareTerms';
import { validateDateofBirthForSingleMsg, validateGender, validateName } from './fieldRules';
import { normalizeTicketName, type PassengerValues } from './formValues';
import { PassportFieldsV2 } from './PassportFields';
import { PaxEmailV2 } from './PaxEmail';
import { PaxFieldV2 } from './PaxField';
import { FrequentFlyerFieldsV2 } from './SpecialRequests';
import { travellerStyles } from './travellerStyles';

type FieldsProps = {
  prefix: string;
  index: number;
  type: TravelerType;
  fare: FareTerms;
  isEditPax: boolean;
  isCapture: boolean;
  getValues: () => PassengerValues;
};

type Autofill = Pick<TextInputProps, 'autoComplete' | 'textContentType'>;

/** Autofill hints for the first traveller, who is assumed to be the phone's owner. */
const ownerNames: Record<'first' | 'middle' | 'last', Autofill> = {
  first: { autoComplete: 'given-name', textContentType: 'givenName' },
  middle: { autoComplete: 'additional-name', textContentType: 'middleName' },
  last: { autoComplete: 'family-name', textContentType: 'familyName' },
};

function Names({ prefix, index, isCapture }: Pick<FieldsProps, 'prefix' | 'index' | 'isCapture'>) {
  const { FirstName, MiddleName, LastName } = globalThis.iLn.TravelerResources;
  const field = (kind: keyof typeof ownerNames, member: string, label: string) => (
    <PaxFieldV2
      name={`${prefix}.${member}`}
      fieldType="input"
      label={label}
      validate={(value) => validateName(kind, value)}
      hideValidation={kind === 'middle' && 'whenEmpty'}
      meta={{
        normalize: normalizeTicketName,
        // The default keyboard also suggests names that it knows.
        keyboardType: 'default',
        autoCapitalize: 'words',
        ...(index === 0 && ownerNames[kind]),
      }}
      isCapture={isCapture}
    />
  );
  return (
    <>
      {field('first', 'FirstName', FirstName)}
      {field('middle', 'MiddleName', MiddleName)}
      {field('last', 'LastName', LastName)}
    </>
  );
}

export function SinglePaxFieldsV2(props: FieldsProps) {
  const { prefix, index, type, fare, isEditPax, isCapture, getValues } = props;
  const { DOB, Gender, Male, Female, ContactDetails } = globalThis.iLn.TravelerResources;
  const styles = travellerStyles(useColors());
  return (
    <View style={styles.fields}>
      <Names prefix={prefix} index={index} isCapture={isCapture} />
      <View>
        <Text style={styles.caption}>{DOB}</Text>
        <DateFieldV2
          name={`${prefix}.BirthDate`}
          label={DOB}
          validate={(value) => validateDateofBirthForSingleMsg(value, type, fare)}
          isCapture={isCapture}
        />
      </View>
      <PaxFieldV2
        name={`${prefix}.Gender`}
        fieldType="gender"
        label={Gender}
        validate={validateGender}
        meta={{
          options: [
            { value: '1', text: Male },
            { value: '2', text: Female },
          ],
        }}
        isCapture={isCapture}
      />
      {index === 0 && (
        <>
          <Text role="heading" style={styles.groupTitle}>
            {ContactDetails}
          </Text>
          <PaxEmailV2
            prefix={prefix}
            isEditPax={isEditPax}
            isCapture={isCapture}
            email={getValues().travelers[0]?.Email ?? null}
            getValues={getValues}
          />
        </>
      )}
      {(fare.isPassportRequired || fare.isPassportCountryMandatory) && (
        <PassportFieldsV2
          prefix={prefix}
          index={index}
          isPassportRequired={fare.isPassportRequired}
          lastDeparture={fare.lastDeparture}
          readBirthDate={() => getValues().travelers[index]?.BirthDate}
          isCapture={isCapture}
        />
      )}
      {!isEditPax && hasOptionalRequests(fare) && (
        <FrequentFlyerFieldsV2 prefix={prefix} type={type} fare={fare} />
      )}
    </View>
  );
}
