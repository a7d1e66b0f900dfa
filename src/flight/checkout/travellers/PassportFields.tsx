import { Text, View } from 'react-native';
import { normalizeAlphaNumericWithSpace } from '../../../common/form/normalisers';
import { countryChoices } from '../../../common/tables/countries';
import { useColors } from '../../../common/ui/colors';
import { DateFieldV2 } from './DateField';
import {
  validateIssueCountry,
  validatePassportExpiryDate,
  validatePassportIssueDate,
  validatePassportNumber,
} from './fieldRules';
import { PaxFieldV2 } from './PaxField';
import { travellerStyles } from './travellerStyles';

type PassportFieldsProps = {
  prefix: string;
  index: number;
  /** Asks for all passport details, not only for the issuing country. */
  isPassportRequired: boolean;
  lastDeparture: Date;
  readBirthDate: () => string | null | undefined;
  isCapture: boolean;
};

export const countryOptions = (prompt: string) => [{ value: '', text: prompt }, ...countryChoices()];

export function PassportFieldsV2(props: PassportFieldsProps) {
  const { prefix, index, isPassportRequired, lastDeparture, readBirthDate, isCapture } = props;
  const t = globalThis.iLn.TravelerResources;
  const styles = travellerStyles(useColors());
  const path = `${prefix}.PassportDetails`;
  return (
    <View style={styles.fields}>
      <Text role="heading" style={styles.groupTitle}>
        {t.PassportHeader}
      </Text>
      {isPassportRequired && (
        <>
          <PaxFieldV2
            name={`${path}.Number`}
            fieldType="input"
            label={t.PassportNumber}
            validate={validatePassportNumber}
            meta={{ normalize: normalizeAlphaNumericWithSpace, autoCapitalize: 'characters' }}
            isCapture={isCapture}
          />
          <View>
            <Text style={styles.caption}>{t.IssueDate}</Text>
            <DateFieldV2
              name={`${path}.IssueDate`}
              label={t.IssueDate}
              validate={(value) => validatePassportIssueDate(value, readBirthDate(), index)}
              isCapture={isCapture}
            />
          </View>
          <View>
            <Text style={styles.caption}>{t.ExpiryDate}</Text>
            <DateFieldV2
              name={`${path}.ExpiryDate`}
              label={t.ExpiryDate}
              validate={(value) => validatePassportExpiryDate(value, lastDeparture)}
              isCapture={isCapture}
            />
          </View>
        </>
      )}
      <PaxFieldV2
        name={`${path}.IssueCountry`}
        fieldType="select"
        label={t.IssuingCountry}
        validate={validateIssueCountry}
        meta={{ options: countryOptions(t.SelectIssuer) }}
        isCapture={isCapture}
      />
    </View>
  );
}
