import { type ReactNode, useEffect, useState } from 'react';
import { useFormState, useWatch } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';
import { normalizeAlphaNumericWithSpace } from '../../../common/form/normalisers';
import { mealOptions } from '../../../common/tables/meals';
import type { Option } from '../../../common/tables/option';
import { SPECIALSERVICE_OPTIONS } from '../../../common/tables/travellerOptions';
import { withColon } from '../../../common/text/withColon';
import { AirlineLogo } from '../../../common/ui/AirlineLogo';
import { themed, useColors } from '../../../common/ui/colors';
import { Mark } from '../../../common/ui/Mark';
import { PressArea } from '../../../common/ui/PressArea';
import type { TravelerType } from '../../store/payment/records';
import { CustomPopover } from '../../ui/CustomPopover';
import { type FareTerms, requestsFor } from './fareTerms';
import { validateIssuingCountry } from './fieldRules';
import type { PassengerValues } from './formValues';
import { countryOptions } from './PassportFields';
import { PaxFieldV2 } from './PaxField';
import { travellerStyles } from './travellerStyles';

type FlyerProps = { prefix: string; type: TravelerType; fare: FareTerms };

const texts = () => globalThis.iLn.TravelerResources;

function Explanation({ subject, children }: { subject: string; children: string[] }) {
  const colors = useColors();
  return (
    <CustomPopover
      frequentVal
      openLabel={`${withColon(globalThis.iLn.WidgetResources.MoreInformation)} ${subject}`}
      popoverLink={<Mark name="info" size={24} color={colors.link} />}
      popoverContent={
        <View style={explained}>
          {children.map((line) => (
            <Text key={line} style={travellerStyles(colors).text}>
              {line}
            </Text>
          ))}
        </View>
      }
    />
  );
}

type NumberProps = { name: string; label: string; explanation: string[] };

const NumberField = ({ name, label, explanation }: NumberProps) => (
  <PaxFieldV2
    name={name}
    fieldType="input"
    label={label}
    hideValidation
    meta={{ normalize: normalizeAlphaNumericWithSpace, autoCapitalize: 'characters' }}
    trailing={<Explanation subject={label}>{explanation}</Explanation>}
  />
);

/** Field for a number. Also asks for the issuing country once a number is entered. */
function NumberWithCountry({ country, ...number }: NumberProps & { country: string }) {
  const value = useWatch({ name: number.name });
  return (
    <>
      <NumberField {...number} />
      {Boolean(value) && (
        <PaxFieldV2
          name={country}
          fieldType="select"
          label={texts().issuecountry}
          validate={validateIssuingCountry}
          meta={{ options: countryOptions(texts().SelectCountry) }}
        />
      )}
    </>
  );
}

function SecurityNumbers({ prefix }: { prefix: string }) {
  const t = texts();
  if (!globalThis.torvikSetting?.ApplicationSettings?.EnableSSRSection) {
    const { OptionalField, DHSMsg } = globalThis.iLn.PaymentResources;
    const explained = [OptionalField, DHSMsg];
    return <NumberField name={`${prefix}.TSARedressNumber`} label={t.TSARedress} explanation={explained} />;
  }
  const path = `${prefix}.KTNDetails`;
  return (
    <>
      <NumberWithCountry
        name={`${path}.TSARedressNumber`}
        country={`${path}.RedressCountry`}
        label={t.redressnumber}
        explanation={[t.redresscopy]}
      />
      <NumberWithCountry
        name={`${path}.KTN`}
        country={`${path}.KTNCountry`}
        label={t.ktnumber}
        explanation={[t.ktncopy]}
      />
    </>
  );
}

const translated = (options: readonly Option<string>[], names: Readonly<Record<string, string>>) =>
  options.map(({ value, text }) => ({ value, text: names[value] ?? text }));

/** Returns the disclaimer with its bold phrase moved to the front. */
function disclaimer(): string {
  const text = globalThis.iLn.PaymentResources.SpecialRequestDisclaimer;
  const [marked, phrase] = /<b>(.*?)<\/b>/s.exec(text) ?? [];
  return marked ? `${phrase} ${text.replace(marked, '').replace(/ {2,}/g, ' ').trim()}` : text;
}

/** Shows fields under a title that expands and collapses them. Collapsed fields stay part of the form. */
function Foldable({ title, children }: { title: string; children: ReactNode }) {
  const colors = useColors();
  const styles = sheet(colors);
  const [isOpen, setOpen] = useState(false);
  const { travelers } = useFormState<PassengerValues>({ name: 'travelers' }).errors;
  // A mistake in this group opens it for every traveller and keeps it open.
  const hasError = Boolean(travelers?.some?.((traveler) => traveler?.KTNDetails));
  useEffect(() => {
    if (hasError) setOpen(true);
  }, [hasError]);
  return (
    <View style={styles.block}>
      <PressArea
        style={styles.header}
        onPress={() => setOpen(hasError || !isOpen)}
        aria-expanded={isOpen}
        accessibilityLabel={title}
      >
        <Text style={styles.title}>{title}</Text>
        <View style={isOpen && styles.turned}>
          <Mark name="down" size={20} color={colors.link} />
        </View>
      </PressArea>
      <View style={isOpen ? styles.body : styles.folded}>{children}</View>
    </View>
  );
}

/** Meals, assistance, security and frequent-flyer numbers, each only if the fare supports it. */
export function FrequentFlyerFieldsV2({ prefix, type, fare }: FlyerProps) {
  const t = texts();
  const styles = travellerStyles(useColors());
  const numbers = useWatch({ name: `${prefix}.frequentFlyerNumbers` }) as { Airline: string }[] | null;
  const { hasMeals, hasAssistance, hasSecurityNumbers, hasFlyerNumbers } = requestsFor(type, fare);
  return (
    <Foldable title={t.FrequentFlyerOptionalRequests}>
      {hasMeals && (
        <PaxFieldV2
          name={`${prefix}.MealPreference`}
          fieldType="select"
          label={t.MealPreference}
          hideValidation
          meta={{
            options: [
              { value: 'Select', text: t.SelectMeal },
              ...translated(mealOptions('passenger'), globalThis.iLn.MealNames),
            ],
          }}
        />
      )}
      {hasAssistance && (
        <PaxFieldV2
          name={`${prefix}.SpecialRequest`}
          fieldType="select"
          label={t.SpecialServices}
          hideValidation
          meta={{
            options: [
              { value: 'Select', text: t.SelectSpecialServices },
              ...translated(SPECIALSERVICE_OPTIONS, globalThis.iLn.AssistanceNames),
            ],
          }}
        />
      )}
      {hasSecurityNumbers && <SecurityNumbers prefix={prefix} />}
      {hasFlyerNumbers &&
        numbers?.map(({ Airline }, index) => (
          <PaxFieldV2
            key={Airline}
            name={`${prefix}.frequentFlyerNumbers[${index}].FrequentFlyerNumber`}
            fieldType="input"
            label={t.FrequentFlyer}
            hideValidation
            leading={<AirlineLogo code={Airline} style={logo} />}
            meta={{
              normalize: normalizeAlphaNumericWithSpace,
              autoCapitalize: 'characters',
              accessibilityLabel: `${t.FrequentFlyer} ${Airline}`,
            }}
          />
        ))}
      <Text style={styles.small}>{disclaimer()}</Text>
    </Foldable>
  );
}

const logo = { width: 30, height: 20 };
const explained = { paddingLeft: 8, gap: 4 };

const sheet = themed((colors) =>
  StyleSheet.create({
    block: { borderTopWidth: 1, borderColor: colors.border },
    header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
    title: { flexShrink: 1, fontSize: 16, fontWeight: 'bold', color: colors.link },
    turned: { transform: [{ rotate: '180deg' }] },
    body: { gap: 16, paddingTop: 12 },
    folded: { display: 'none' },
  }),
);
