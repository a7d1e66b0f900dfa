import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CANADIAN_PORTAL } from '../../../../common/tables/portals';
import { languageNow } from '../../../../common/text/language';
import { parameterizedString } from '../../../../common/text/placeholders';
import { withColon } from '../../../../common/text/withColon';
import { CheckBox } from '../../../../common/ui/CheckBox';
import { Choices } from '../../../../common/ui/Choices';
import { themed, useColors } from '../../../../common/ui/colors';
import { Mark } from '../../../../common/ui/Mark';
import { PressArea } from '../../../../common/ui/PressArea';
import { useAppSelector, useAppStore } from '../../../store/hooks';
import { selectBaggage } from '../../../store/payment/paymentSelectors';
import type { BaggageSegment, PassengerBaggage } from '../../../store/payment/records';
import { writePrice } from '../../../ui/Currency';
import { CheckoutBlock } from '../../CheckoutBlock';
import { manageBaggageService, trackSelectedBaggage, withChoice } from '../../extras/baggageChoice';
import {
  hasOptions,
  isApplytoAllShow,
  isCarryOnFree,
  isChosen,
  NO_BAG,
  optionsOf,
  paxTypeText,
  segmentWithBags,
  serviceFee,
} from '../../extras/bagRules';
import { BagOptions } from './BagOptions';
import { TileLines } from './TileDrawing';
import { TileIntro, TileLink, tileStyles, tileTexts } from './tileParts';

/** Whether the checkbox that copies outbound bags to the return is ticked at first. */
const COPIED_AT_FIRST = false;

function useBags(segments: readonly BaggageSegment[]) {
  const store = useAppStore();
  const [chosenFlight, setChosenFlight] = useState(0);
  const activeFlight = Math.max(0, Math.min(chosenFlight, segments.length - 1));
  const [activePax, setActivePax] = useState(0);
  const [isOpen, setOpen] = useState(true);
  const [isForAll, setForAll] = useState(COPIED_AT_FIRST);

  // If any passenger can buy bags for the return only, opens the return whenever the bags change, even by a choice made
  // here.
  const lastSegments = useRef(segments);
  useEffect(() => {
    if (lastSegments.current === segments) return;
    lastSegments.current = segments;
    const [outbound, inbound] = segments;
    const isForReturnOnly = (bags: PassengerBaggage, passenger: number) =>
      hasOptions(bags) && !hasOptions(outbound?.PassengerBaggage[passenger]);
    if (inbound?.PassengerBaggage.some(isForReturnOnly)) setChosenFlight(1);
  }, [segments]);

  const canApplyToAll = isApplytoAllShow(segments);
  return {
    activeFlight,
    toggleFlight: setChosenFlight,
    isPaxOpen: (passenger: number) => isOpen && passenger === activePax,
    togglePax: (passenger: number) => {
      if (passenger === activePax) setOpen(!isOpen);
      else setActivePax(passenger);
    },
    canApplyToAll,
    isForAll,
    toggleForAll: () => setForAll(!isForAll),
    choose:
      (passenger: number) =>
      (value: string, type: number, isWanted = true) => {
        trackSelectedBaggage(isWanted ? value : NO_BAG, activeFlight, passenger, type, canApplyToAll);
        const isCopied = canApplyToAll && activeFlight === 0 && isForAll;
        const choice = { value, isWanted, segment: activeFlight, passenger, type, isForAll: isCopied };
        // The rendered bags may not include the last press yet.
        const current = selectBaggage(store.getState()).baggageData ?? segments;
        void store.dispatch(manageBaggageService(withChoice(current, choice)));
      },
  };
}

type BagsState = ReturnType<typeof useBags>;

function FlightTabs({ segments, bags }: { segments: readonly BaggageSegment[]; bags: BagsState }) {
  const colors = useColors();
  const [styles, shared] = [sheet(colors), tileStyles(colors)];
  const texts = tileTexts();
  return (
    <Choices
      kind="tab"
      label={texts.Baggage}
      value={bags.activeFlight}
      onChange={bags.toggleFlight}
      choices={segments.map(({ Origin, Destination }, value) => ({
        value,
        label: `${value ? texts.BaggageReturn : texts.BaggageDeparture}, ${Origin} – ${Destination}`,
      }))}
      style={shared.row}
      choiceStyle={(isActive) => [styles.way, isActive && styles.activeWay]}
      draw={({ value }, isActive) => {
        const { Origin, Destination } = segments[value]!;
        const ink = { color: isActive ? colors.link : colors.text };
        return (
          <>
            <Text style={[shared.text, shared.bold, ink]}>
              {value ? texts.BaggageReturn : texts.BaggageDeparture}
            </Text>
            <Text style={[shared.text, ink]}>{`${Origin} → ${Destination}`}</Text>
          </>
        );
      }}
    />
  );
}

const firstCharacter = (title?: string) => title?.charAt(0) ?? '';

type PassengerProps = {
  segment: BaggageSegment;
  bags: PassengerBaggage;
  passenger: number;
  isFree: boolean;
  state: BagsState;
};

function Passenger({ segment, bags, passenger, isFree, state }: PassengerProps) {
  const colors = useColors();
  const [styles, shared] = [sheet(colors), tileStyles(colors)];
  const texts = tileTexts();
  if (!hasOptions(bags)) return passenger ? null : <Text style={shared.text}>{texts.BagSelectionMsg}</Text>;

  const { carryOn, checked } = optionsOf(bags);
  const carried = carryOn.filter(isChosen);
  const chosenBag = checked.findLast(isChosen);
  const name = `${passenger + 1}. ${paxTypeText(bags.PassnegerType)}`;
  const isOpen = state.isPaxOpen(passenger);
  const count = (drawing: 'carryOn' | 'bag', amount: string, isActive: boolean) => {
    const color = isActive ? colors.link : colors.textSoft;
    return (
      <View style={styles.count}>
        <TileLines name={drawing} color={color} />
        <Text style={[shared.text, { color }]}>{amount}</Text>
      </View>
    );
  };
  const carriedCount =
    carried.length === 1 ? firstCharacter(carried[0]!.Title) : String(carried.length || Number(isFree));
  const checkedCount = chosenBag ? firstCharacter(chosenBag.Title) : '0';
  const spoken = [
    name,
    ...(carryOn.length ? [`${withColon(texts.CarryOnBag)} ${carriedCount}`] : []),
    `${withColon(texts.Checkedbag)} ${checkedCount}`,
  ];
  return (
    <View style={styles.passenger}>
      <PressArea
        onPress={() => state.togglePax(passenger)}
        aria-expanded={isOpen}
        accessibilityLabel={spoken.join(', ')}
        style={styles.head}
      >
        <View style={shared.fill}>
          <Text style={[shared.text, shared.bold]}>{segment.AirlineName}</Text>
          <Text style={shared.text}>{name}</Text>
        </View>
        {carryOn.length > 0 && count('carryOn', carriedCount, carried.length > 0 || isFree)}
        {count('bag', checkedCount, Boolean(chosenBag))}
        <View style={isOpen && styles.turned}>
          <Mark name="down" size={20} color={colors.textSoft} />
        </View>
      </PressArea>
      {isOpen && (
        <BagOptions
          bags={bags}
          passenger={passenger}
          hasPriority={segment.AirlineCode === 'NK'}
          isCarryOnFree={isFree}
          onChoose={state.choose(passenger)}
        />
      )}
    </View>
  );
}

function feeSentence(price: string): string {
  const { BagServiceFee, InclTaxes } = tileTexts();
  const isTaxed = globalThis.PORTAL_ID === CANADIAN_PORTAL || languageNow() === 'fr';
  return `${parameterizedString(BagServiceFee, price)}${isTaxed ? InclTaxes : ''}`;
}

const none: readonly BaggageSegment[] = [];

export function PurchaseBaggage({ baggageUrl }: { baggageUrl: string | undefined }) {
  const styles = tileStyles(useColors());
  const segments = useAppSelector((state) => selectBaggage(state).baggageData) ?? none;
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  const state = useBags(segments);
  if (!segmentWithBags(segments)) return null;

  const texts = tileTexts();
  const segment = segments[state.activeFlight]!;
  const fee = serviceFee(segments);
  return (
    <CheckoutBlock title={texts.Baggage} style={styles.tile} testID="bags">
      <TileIntro drawing="bag">{texts.SaveMoney}</TileIntro>
      {state.canApplyToAll && (
        <CheckBox
          isChecked={state.isForAll}
          onChange={state.toggleForAll}
          label={texts.ReturnFlightBaggage}
        />
      )}
      <FlightTabs segments={segments} bags={state} />
      <View>
        {segment.PassengerBaggage.map((bags, passenger) => (
          <Passenger
            // biome-ignore lint/suspicious/noArrayIndexKey: passengers are identified by their position
            key={passenger}
            {...{ segment, bags, passenger, state }}
            isFree={isCarryOnFree(segments)}
          />
        ))}
      </View>
      <View style={styles.row}>
        <View style={feeLink}>
          <TileLink
            text={texts.BaggageFeeLink}
            onPress={() => globalThis.openURL?.(baggageUrl, texts.BaggageFeesPage)}
          />
        </View>
        {fee > 0 && (
          <Text style={[styles.small, styles.fill, { textAlign: 'right' }]}>
            {feeSentence(writePrice(fee, currency))}
          </Text>
        )}
      </View>
    </CheckoutBlock>
  );
}

/** Leaves room for the fee beside the link when text is large. */
const feeLink = { width: '44%' } as const;

const sheet = themed((colors) =>
  StyleSheet.create({
    way: {
      flex: 1,
      minHeight: 52,
      alignItems: 'center',
      justifyContent: 'center',
      paddingVertical: 6,
      borderBottomWidth: 1,
      borderBottomColor: colors.border,
    },
    activeWay: { borderBottomWidth: 3, borderBottomColor: colors.link },
    passenger: { borderBottomWidth: 1, borderBottomColor: colors.border },
    head: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 56, paddingVertical: 8 },
    count: { flexDirection: 'row', alignItems: 'center', gap: 2 },
    turned: { transform: [{ rotate: '180deg' }] },
  }),
);
