/*
 * Shows plus and minus rows for adults, children, seniors and infants, with age fields where
 * children may travel without an adult. The party comes in through the form and leaves through
 * onChange and updateChildAges; the only state that causes a redraw here is whether the details on
 * children are open. Each render builds the rows anew, and the age range and the permission to add
 * a minor are worked out from that same form. An effect also clears ages that no longer fit when a
 * search turns domestic.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SUPPORT_PHONE } from '../../common/tables/addresses';
import {
  MOST_OF_EACH_CHILD_TYPE,
  MOST_TRAVELLERS,
  OLDEST_CHILD,
  YOUNGEST_CHILD,
  YOUNGEST_MINOR_ALONE,
} from '../../common/tables/searchLimits';
import { themed, useColors } from '../../common/ui/colors';
import { PressArea } from '../../common/ui/PressArea';
import { type CounterOption, PlusMinusButtonApp } from '../../search/fields/PlusMinusButton';
import type { FlightSearchDetails, TravelerType } from '../../search/form/flightForm';
import { useFormSkin } from '../../search/skins/widgetSkin';
import { travelersStyles } from '../../search/styles/travelersStyles';
import { widgetFormStyles } from '../../search/styles/widgetFormStyles';
import { canAddMinor, isSearchWidgetUMNREnable, minimumChildAge } from '../webcommon/childrenAlone';
import { TrackGACommonEvent } from '../webcommon/createGtmSnippets';
import { type AgeRange, ChildAges } from './ChildAges';

type PaxType = Exclude<TravelerType, 'CHILDAGE'>;
type Age = number | string;

const getAgeRange = (form: FlightSearchDetails): AgeRange => [minimumChildAge(form), OLDEST_CHILD];

/**
 * Drops only the first line break, tag or newline, and puts no space in its place. Missing text
 * becomes an empty string.
 */
const onOneLine = (text = '') => text.replace(/<br\s?\/?>|\n/, '');

/**
 * The resource text holds the usual lowest age, and the first match of it is swapped for the one
 * that applies to this party. With a lowest age of 5, "2-11 years" becomes "5-11 years".
 */
export function getAgeRangeDisplay(form: FlightSearchDetails): string {
  const text = globalThis.iLn?.WidgetResources?.TwoToElevenYearsOld ?? '';
  return onOneLine(text.replace(String(YOUNGEST_CHILD), String(getAgeRange(form)[0])));
}

export const returnDynamicPhonenUmber = (): string =>
  globalThis.appSettings?.dynamicPhoneNumber || SUPPORT_PHONE;

type CaptionProps = { text?: string; note?: string; children?: ReactNode };

/**
 * The Boolean test matters for an empty note: React Native does not accept a bare string outside a
 * Text element.
 */
function Caption({ text, note, children }: CaptionProps) {
  const styles = sheet(useColors());
  const { plusMiinusTxtStyle } = useFormSkin();
  return (
    <View style={styles.caption}>
      <Text style={[widgetFormStyles.plusMinusLabelStyle, plusMiinusTxtStyle]}>{text}</Text>
      {Boolean(note) && <Text style={styles.note}>{note}</Text>}
      {children}
    </View>
  );
}

type TravelersInfoProps = {
  flightSearchDetail: FlightSearchDetails;
  onChange(type: PaxType, count: number): void;
  updateChildAges?(ages: Age[]): void;
};

/** After each change, the widget checks the rules for the whole party. */
export function TravelersInfo({ flightSearchDetail: form, onChange, updateChildAges }: TravelersInfoProps) {
  const styles = sheet(useColors());
  const [showDetails, setShowDetails] = useState(false);
  const { travelers, isDomesticSearch } = form;
  const takesMinorsAlone = isSearchWidgetUMNREnable(form);
  const texts = globalThis.iLn?.WidgetResources;

  // When a search becomes domestic, children may fly alone, but only from a minimum age. Clears the ages below it.
  const wasDomestic = useRef(isDomesticSearch);
  // The ref starts with the current value, so a form that is domestic from the start keeps its
  // ages. It is updated before any return, so a later run caused by new ages does not count as
  // another switch. With a lowest age of 5, [3, 7] becomes ['', 7].
  useEffect(() => {
    const turned = isDomesticSearch && !wasDomestic.current;
    wasDomestic.current = isDomesticSearch;
    const ages = travelers.childAge;
    const [youngest] = getAgeRange(form);
    // If the lowest age is not the one for minors alone, as when an adult travels along, the ages
    // stay untouched.
    if (!turned || !ages?.length || youngest !== YOUNGEST_MINOR_ALONE) return;
    updateChildAges?.(ages.map((age) => (Number(age) < youngest ? '' : age)));
  }, [isDomesticSearch, travelers.childAge, form, updateChildAges]);

  const row = (
    name: PaxType,
    value: number,
    maxVal: number,
    labels: [one?: string, many?: string],
    {
      note,
      after,
      children,
      info,
    }: { note?: string; after?: string; children?: ReactNode; info?: string } = {},
  ): CounterOption<PaxType> => {
    // The plural is used only above 1, so a count of 0 reads like a count of 1.
    const text = [onOneLine(labels[value > 1 ? 1 : 0]), after].filter(Boolean).join(' ');
    return {
      name,
      value,
      maxVal,
      info,
      spokenLabel: [text, note].filter(Boolean).join(' '),
      label: (
        <Caption text={text} note={note}>
          {children}
        </Caption>
      ),
    };
  };

  const infants: [one?: string, many?: string] = [texts?.Infant, texts?.Infants];
  // The order matters: the first two rows are drawn above the age fields and the rest below.
  const options = [
    row('ADULTS', travelers.adults, MOST_TRAVELLERS, [texts?.Adult, texts?.Adults], {
      note: takesMinorsAlone ? `${OLDEST_CHILD + 1}+` : undefined,
    }),
    row('CHILD', travelers.child, MOST_OF_EACH_CHILD_TYPE, [texts?.Child, texts?.Children], {
      note: getAgeRangeDisplay(form),
      info: showDetails
        ? texts?.Under18RestrictionText?.replace('#DYNAMIC#', () => returnDynamicPhonenUmber())
        : undefined,
      children: takesMinorsAlone ? (
        isDomesticSearch && (
          <Text style={[styles.note, styles.secondLine]}>
            <Text style={styles.bold}>{texts?.Ne}</Text>
            {texts?.ChildOver5}
          </Text>
        )
      ) : (
        <PressArea
          onPress={(event) => {
            event?.stopPropagation?.();
            setShowDetails(!showDetails);
          }}
          accessibilityLabel={texts?.MoreInformation}
          accessibilityState={{ expanded: showDetails }}
          style={styles.toggle}
        >
          <Text style={styles.details}>{showDetails ? 'ⓧ' : 'ⓘ'}</Text>
        </PressArea>
      ),
    }),
    row('SENIORS', travelers.seniors, MOST_TRAVELLERS, [texts?.Senior, texts?.Seniors], {
      note: texts?.YearsOld65,
    }),
    row('IS', travelers.infantsOnSeat, MOST_OF_EACH_CHILD_TYPE, infants, {
      after: texts?.OnSeat,
      note: texts?.Under2YearOld,
    }),
    row('IL', travelers.infantsOnLap, MOST_OF_EACH_CHILD_TYPE, infants, {
      after: texts?.OnLap,
      note: texts?.Under2YearOld,
    }),
  ];

  // Both infant rows ask under the same INFANT kind, while adults and seniors have no rule here
  // beyond the maximum of their row.
  const mayAdd = ({ name }: CounterOption<PaxType>) =>
    name === 'ADULTS' || name === 'SENIORS' || canAddMinor(form, name === 'CHILD' ? 'CHILD' : 'INFANT');
  const change = (name: PaxType, count: number) => {
    // The count passed in is the new total, so it is compared with the rendered value. Going from
    // 1 to 2 adults is tracked; going back to 1 only calls onChange.
    const before = options.find((option) => option.name === name)?.value ?? 0;
    if (count > before) TrackGACommonEvent('Flight_Widget', 'Traveler Added');
    onChange(name, count);
  };

  return (
    <>
      <PlusMinusButtonApp options={options.slice(0, 2)} changeHandler={change} mayAdd={mayAdd} />
      {takesMinorsAlone && travelers.child > 0 && updateChildAges && (
        <ChildAges
          count={travelers.child}
          ages={travelers.childAge ?? []}
          range={getAgeRange(form)}
          onChange={updateChildAges}
        />
      )}
      <PlusMinusButtonApp options={options.slice(2)} changeHandler={change} mayAdd={mayAdd} />
    </>
  );
}

/**
 * caption wraps, so the full width of secondLine moves the domestic note below the label.
 */
const sheet = themed(({ textSoft, link }) =>
  StyleSheet.create({
    caption: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
    note: { ...travelersStyles.subText, color: textSoft },
    secondLine: { width: '100%' },
    bold: { fontWeight: 'bold' },
    toggle: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    details: { ...travelersStyles.showDetails, color: link },
  }),
);
