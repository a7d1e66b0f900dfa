import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isIOS } from '../../../../common/platformValues';
import { withColon } from '../../../../common/text/withColon';
import { themed, useColors } from '../../../../common/ui/colors';
import { LiveText } from '../../../../common/ui/LiveRegion';
import { Mark } from '../../../../common/ui/Mark';
import { PressArea } from '../../../../common/ui/PressArea';
import { SelectSheet } from '../../../../common/ui/SelectList';
import { useAppSelector } from '../../../store/hooks';
import type { BaggageOption, PassengerBaggage } from '../../../store/payment/records';
import { Currency } from '../../../ui/Currency';
import {
  CARRY_ON,
  CHECKED,
  createOptionsForBaggage,
  getSelectedBaggageText,
  isChosen,
  optionsOf,
} from '../../extras/bagRules';
import { tileStyles, tileTexts } from './tileParts';

const MAX_TEXT_SCALE = isIOS ? 1.3 : 1.2;

type CounterProps = {
  title: string;
  note?: string;
  option: BaggageOption;
  /** The bag is included in the fare. */
  isFree?: boolean;
  onChange: (isWanted: boolean) => void;
};

/** Lets the passenger take one bag or none. */
function BagCounter({ title, note, option, isFree = false, onChange }: CounterProps) {
  const colors = useColors();
  const [styles, shared] = [sheet(colors), tileStyles(colors)];
  const texts = tileTexts();
  const isTaken = isChosen(option);
  const button = (text: string, label: string, isActive: boolean, isWanted: boolean) => (
    <PressArea
      onPress={() => onChange(isWanted)}
      disabled={!isActive}
      aria-disabled={!isActive}
      accessibilityLabel={`${withColon(label)} ${title}`}
      style={styles.reach}
    >
      <View style={[styles.button, isActive && styles.active]}>
        <Text style={[styles.sign, isActive && styles.activeSign]}>{text}</Text>
      </View>
    </PressArea>
  );
  return (
    <View style={styles.cell}>
      <Text style={[shared.text, shared.bold]}>{title}</Text>
      {note && <Text style={shared.small}>{note}</Text>}
      {isFree ? (
        <Text style={shared.text}>{texts.IncludedFree}</Text>
      ) : (
        <Currency
          amount={option.Price.toFixed(2)}
          currencySize={14}
          currencySupSize={10}
          currencyColor={colors.text}
        />
      )}
      <View style={styles.counter}>
        {button(texts.Minus, texts.RemoveBag, isTaken, false)}
        <LiveText
          role="status"
          accessibilityLabel={`${isTaken || isFree ? 1 : 0} ${title}`}
          style={[shared.text, shared.bold]}
        >
          {isTaken || isFree ? '1' : '0'}
        </LiveText>
        {button(texts.Plus, texts.AddBag, !isTaken && !isFree, true)}
      </View>
    </View>
  );
}

type CheckedListProps = {
  options: readonly BaggageOption[];
  passenger: number;
  onChange: (value: string) => void;
};

/** Several kinds of checked bags, of which one can be chosen. */
function CheckedList({ options, passenger, onChange }: CheckedListProps) {
  const colors = useColors();
  const [styles, shared] = [sheet(colors), tileStyles(colors)];
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  const [isOpen, setOpen] = useState(false);
  const items = createOptionsForBaggage(options, currency);
  const value = String(options.findLastIndex(isChosen));
  const label = items.find((item) => item.value === value)?.label ?? '';
  const title = tileTexts().Checkedbag;
  return (
    <View style={styles.cell}>
      <Text style={[shared.text, shared.bold]}>{title}</Text>
      <PressArea
        onPress={() => setOpen(true)}
        accessibilityLabel={`${withColon(title)} ${label}`}
        style={styles.box}
        testID={`Baggage${passenger}`}
      >
        <Text style={[shared.text, shared.fill]} maxFontSizeMultiplier={MAX_TEXT_SCALE}>
          {getSelectedBaggageText(label)}
        </Text>
        <Mark name="down" size={20} color={colors.textSoft} />
      </PressArea>
      {isOpen && (
        <SelectSheet
          label={title}
          items={items}
          value={value}
          onChange={onChange}
          onClose={() => setOpen(false)}
          textStyle={shared.text}
        />
      )}
    </View>
  );
}

type BagOptionsProps = {
  bags: PassengerBaggage;
  passenger: number;
  hasPriority: boolean;
  isCarryOnFree: boolean;
  /** `value` is the index of an option, or `NO_BAG`. */
  onChoose: (value: string, type: number, isWanted?: boolean) => void;
};

/** Bags that one passenger can take on one way of the trip. */
export function BagOptions({ bags, passenger, hasPriority, isCarryOnFree, onChoose }: BagOptionsProps) {
  const styles = sheet(useColors());
  const texts = tileTexts();
  const { carryOn, checked } = optionsOf(bags);
  const isPair = carryOn.length === 1 && checked.length === 1;
  return (
    <View style={[styles.panel, isPair && styles.pair]}>
      {carryOn.map((option, index) => {
        const isCarryOn = option.BaggageType === CARRY_ON;
        return (
          <BagCounter
            key={option.Title}
            title={option.BaggageType === CHECKED ? texts.Checkedbag : texts.CarryOnBag}
            note={hasPriority && isCarryOn ? texts.IncludesPriorityZone : undefined}
            option={option}
            isFree={isCarryOnFree && isCarryOn}
            onChange={(isWanted) => onChoose(String(index), CARRY_ON, isWanted)}
          />
        );
      })}
      {checked.length === 1 && (
        <BagCounter
          title={texts.Checkedbag}
          option={checked[0]!}
          onChange={(isWanted) => onChoose('0', CHECKED, isWanted)}
        />
      )}
      {checked.length > 1 && (
        <CheckedList options={checked} passenger={passenger} onChange={(value) => onChoose(value, CHECKED)} />
      )}
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    panel: { paddingVertical: 8, gap: 16 },
    pair: { flexDirection: 'row' },
    cell: { flex: 1, gap: 4 },
    counter: { flexDirection: 'row', alignItems: 'center', gap: 4, marginLeft: -7 },
    reach: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    button: {
      width: 30,
      height: 30,
      borderRadius: 4,
      borderWidth: 1,
      borderColor: colors.border,
      alignItems: 'center',
      justifyContent: 'center',
    },
    active: { backgroundColor: colors.accent, borderColor: colors.accent },
    sign: { fontSize: 18, lineHeight: 22, fontWeight: 'bold', color: colors.textFaint },
    activeSign: { color: colors.onAccent },
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 50,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: colors.controlBorder,
    },
  }),
);
