/*
 * Lets the traveller give an age to each child, with one button per child and a single row of age
 * choices below. The parent owns the ages; this component remembers just which child was reopened.
 * On each render it pads the list to the number of children and works out whose choices to show. A
 * chosen age goes up through onChange, and the list that comes back moves the choices on to the
 * next child without an age.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Choices } from '../../common/ui/Choices';
import { PressArea } from '../../common/ui/PressArea';
import { useFormSkin } from '../../search/skins/widgetSkin';
import { travelersStyles } from '../../search/styles/travelersStyles';
import { widgetFormStyles } from '../../search/styles/widgetFormStyles';

type Age = number | string;
/**
 * Both ends are included: a range of 2 to 11 gives 11 - 2 + 1 = 10 choices.
 */
export type AgeRange = readonly [youngest: number, oldest: number];

/**
 * Compares explicitly because 0 is a valid age, which a plain truthiness test would treat as
 * missing.
 */
const isMissing = (age: Age | undefined) => age === undefined || age === null || age === '';

/**
 * The list of ages may be shorter or longer than count, which alone decides how many children are
 * shown.
 */
type ChildAgesProps = {
  count: number;
  ages: readonly Age[];
  range: AgeRange;
  onChange(ages: Age[]): void;
};

/** The choices open for the first child without an age, then for the next one. */
export function ChildAges({ count, ages, range: [youngest, oldest], onChange }: ChildAgesProps) {
  const skin = useFormSkin();
  // Position of a child whose button was pressed, or undefined while the choices follow the first
  // missing age.
  const [reopened, setReopened] = useState<number>();
  const texts = globalThis.iLn?.WidgetResources;
  // With count 3 and ages [5] this gives [5, '', '']. Ages beyond count are dropped.
  const children = Array.from({ length: count }, (_, index) => ages[index] ?? '');
  // Is -1 when no age is missing, which closes the row of choices unless a child was reopened.
  const missing = children.findIndex(isMissing);
  // A reopened child takes precedence while it exists. If the count drops from 3 to 2 while the
  // third child (position 2) is open, the first missing age decides again.
  const openIndex = reopened !== undefined && reopened < count ? reopened : missing;
  const choose = (age: number) => {
    // Without this reset, the choices would stay on the reopened child instead of moving to the
    // next missing age.
    setReopened(undefined);
    // Passes a new, complete list in which children without an age hold an empty string.
    onChange(children.map((old, index) => (index === openIndex ? age : old)));
  };
  return (
    <View style={styles.block}>
      <View style={travelersStyles.childAgeHolder}>
        {children.map((age, index) => (
          <PressArea
            // biome-ignore lint/suspicious/noArrayIndexKey: children are identified by their position
            key={index}
            onPress={(event) => {
              // Keeps the press from also reaching a pressable view around this one. The call is
              // optional because a press may come without such an event.
              event?.stopPropagation?.();
              setReopened(index);
            }}
            accessibilityState={{ expanded: index === openIndex }}
            style={[styles.child, skin.plusMinusBtnBoxDisabled, index === openIndex && skin.plusMinusBtnBox]}
          >
            <Text style={[widgetFormStyles.plusMinusLabelStyle, skin.plusMiinusTxtStyle]}>
              {texts?.ChildAge} {index + 1}
              {isMissing(age) ? '' : ': '}
              <Text style={styles.bold}>{age}</Text>
            </Text>
          </PressArea>
        ))}
      </View>
      {openIndex >= 0 && (
        <Choices
          label={`${texts?.ChildAge} ${openIndex + 1}`}
          choices={Array.from({ length: oldest - youngest + 1 }, (_, index) => ({
            value: youngest + index,
            label: String(youngest + index),
          }))}
          value={isMissing(children[openIndex]) ? undefined : Number(children[openIndex])}
          onChange={choose}
          style={travelersStyles.childAgeHolder}
          choiceStyle={(isChosen) => [
            styles.age,
            skin.PaxClassBtnStyle,
            isChosen && skin.PaxClassBtnStyleActive,
          ]}
          draw={({ label }, isChosen) => (
            <Text style={[styles.bold, isChosen ? styles.chosen : skin.PaxClassLabelStyle]}>{label}</Text>
          )}
        />
      )}
    </View>
  );
}

/**
 * The minimum of 44 keeps the buttons large enough to tap, even for a one-digit age.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: 12, paddingBottom: 8 },
  child: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    margin: 4,
    borderRadius: 8,
    borderWidth: 1,
  },
  age: {
    minWidth: 44,
    minHeight: 44,
    margin: 4,
    borderRadius: 8,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bold: { fontWeight: 'bold' },
  chosen: { color: 'white' },
});
