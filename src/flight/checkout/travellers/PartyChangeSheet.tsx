import { useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { ignoreWhileRunning } from '../../../common/async/ignoreWhileRunning';
import { sessionHasEnded } from '../../../common/http/createHttpHooks';
import { logFailure } from '../../../common/safeLog';
import { withColon } from '../../../common/text/withColon';
import { CounterList, type CounterLook } from '../../../common/ui/CounterList';
import { themed, useColors } from '../../../common/ui/colors';
import { Icon } from '../../../common/ui/Icon';
import { Mark } from '../../../common/ui/Mark';
import { NoticeBox } from '../../../common/ui/NoticeBox';
import { PressArea } from '../../../common/ui/PressArea';
import { SelectList } from '../../../common/ui/SelectList';
import { Sheet } from '../../../common/ui/Sheet';
import { useIsMounted } from '../../../common/ui/useIsMounted';
import { updateFlightSearchDetailsAction } from '../../../search/form/flightForm';
import { airHistory } from '../../config/airHistory';
import { getDataFromSessionStorage } from '../../config/airStorage';
import { useAppSelector, useAppStore } from '../../store/hooks';
import {
  selectOptionalServices,
  selectPayment,
  selectTravelerData,
} from '../../store/payment/paymentSelectors';
import { resetPayment } from '../../store/payment/resetPayment';
import { contractName } from '../contractNames';
import { readBoughtExtras } from '../extras/boughtExtras';
import { bagKeys } from '../price/choiceKeys';
import { createPriceErrorHandler } from '../price/serverPrice';
import { formerCheckout } from './FormerExtras';
import {
  adultAgeOf,
  ageRange,
  childAges,
  getPassengerDetails,
  isSameParty,
  type Party,
  partyMessages,
  partyOf,
  travelerTypes,
  withTravelerCount,
} from './partyChange';
import { checkPaxAvailability } from './passengerRequests';
import { travellerStyles } from './travellerStyles';

const texts = () => globalThis.iLn.TravelerResources;

/** Holds the party that the traveller puts together, and checks whether the fare is available for it. */
function usePartyChange(onClose: () => void) {
  const { getState, dispatch } = useAppStore();
  const [start] = useState(() => partyOf(selectPayment(getState()).criteria?.numTravelers));
  const [party, setParty] = useState(start);
  const [isAvailable, setAvailable] = useState(true);
  const [isChecking, setChecking] = useState(false);
  const isOpen = useIsMounted();
  const change = (next: Party) => {
    setParty(next);
    setAvailable(true);
  };

  const check = async (party: Party) => {
    setChecking(true);
    const handlePriceError = dispatch(createPriceErrorHandler());
    try {
      const answer = await dispatch(checkPaxAvailability(party));
      // The sheet was closed or the page left: the party stays unchanged.
      if (!isOpen() || sessionHasEnded(answer)) return;
      const { Data } = answer ?? {};
      if (Data?.VerificationStatus !== 'SUCCESS') {
        setAvailable(false);
        return;
      }
      const state = getState();
      const bags = await getDataFromSessionStorage<unknown[]>(bagKeys(state).selections);
      // Extras that were added for the old party have to be reviewed.
      const hasExtras = Boolean(bags?.length || selectOptionalServices(state)?.some((one) => one.Selected));
      const travelers = { ...state.flightSearchDetails.travelers, ...party };
      dispatch(updateFlightSearchDetailsAction({ ...state.flightSearchDetails, travelers }));
      Object.assign(formerCheckout(getState), {
        contract: contractName(Data.ContractLocatorKey, Data.XmlId),
        ...readBoughtExtras(getState),
        isOtherParty: true,
      });
      onClose();
      // The contract may keep its name, but its price and travellers have changed.
      dispatch(resetPayment());
      const query = `locatorkey=${Data.ContractLocatorKey}&cid=${Data.XmlId}`;
      airHistory.push({ pathname: '/air/review', search: hasExtras ? query : `${query}&initStep=pax` });
    } catch (error) {
      if (isOpen()) handlePriceError(error);
      else logFailure('Error in CallcheckPaxAvailability:', error);
    } finally {
      setChecking(false);
    }
  };
  const [checkOnce] = useState(() => ignoreWhileRunning(check));
  const messages = partyMessages(party, start);
  const isChanged = !isSameParty(party, start);
  const mayCheck = isAvailable && isChanged && !messages.length && !isChecking;
  return {
    start,
    party,
    change,
    messages,
    isChanged,
    isAvailable,
    isChecking,
    mayCheck,
    check: () => void checkOnce(party),
  };
}

type ChildAgesProps = { party: Party; adultAge: number; onChange: (party: Party) => void };

function ChildAges({ party, adultAge, onChange }: ChildAgesProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const itemsFor = (age: number | string) => {
    const items = childAges(adultAge, age).map((one) => ({ value: String(one), label: String(one) }));
    return age === '' ? [{ value: '', label: texts().AgeOfChild }, ...items] : items;
  };
  return (
    <View style={styles.ages}>
      {party.childAge.map((age, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: children are identified by their position
        <View key={index} style={styles.age}>
          <SelectList
            label={`${texts().AgeOfChild} ${index + 1}`}
            items={itemsFor(age)}
            value={String(age)}
            onChange={(value) => {
              const chosen = value === '' ? '' : Number(value);
              const childAge = party.childAge.map((other, place) => (place === index ? chosen : other));
              onChange({ ...party, childAge });
            }}
            textStyle={styles.text}
          />
          <View style={styles.open}>
            <Mark name="down" size={18} color={colors.textSoft} />
          </View>
        </View>
      ))}
    </View>
  );
}

function AddEditPaxModal({ onClose }: { onClose: () => void }) {
  const colors = useColors();
  const styles = sheet(colors);
  const shared = travellerStyles(colors);
  const { Fewer, More } = globalThis.iLn.WidgetResources;
  const t = texts();
  const adultAge = adultAgeOf(useAppSelector(selectTravelerData).paxDates);
  const { start, party, change, messages, isChanged, isAvailable, isChecking, mayCheck, check } =
    usePartyChange(onClose);
  const look: CounterLook = {
    row: styles.row,
    caption: styles.text,
    box: styles.box,
    boxDisabled: styles.disabled,
    sign: styles.sign,
    count: styles.count,
  };
  const footer = (
    <PressArea
      style={[shared.filled, styles.check, !mayCheck && !isChecking && styles.disabled]}
      disabled={!mayCheck}
      aria-disabled={!mayCheck}
      aria-busy={isChecking}
      onPress={check}
    >
      {isChecking ? (
        <ActivityIndicator size="large" color={colors.onAccent} />
      ) : (
        <Text style={shared.filledText}>{t.CheckAvailability}</Text>
      )}
    </PressArea>
  );
  return (
    <Sheet title={t.Travelers} onRequestClose={onClose} footer={footer}>
      <View style={styles.body}>
        {travelerTypes.map(({ name, label, plural, most }) => (
          <View key={name}>
            <CounterList
              options={[
                {
                  name,
                  value: party[name],
                  maxVal: most,
                  label: `${t[party[name] > 1 ? plural : label]} (${ageRange(name, adultAge)})`,
                  spokenLabel: t[party[name] > 1 ? plural : label],
                },
              ]}
              onChange={(kind, count) => change(withTravelerCount(party, kind, count, start))}
              look={look}
              buttonLabels={{ fewer: Fewer, more: More }}
            />
            {name === 'child' && <ChildAges {...{ party, adultAge }} onChange={change} />}
          </View>
        ))}
        {messages.map((message) => (
          <NoticeBox key={message} kind="warning" isAnnounced>
            {message}
          </NoticeBox>
        ))}
        {isChanged && !isAvailable && (
          <NoticeBox kind="warning" isAnnounced>
            {t.PartyRefused}
          </NoticeBox>
        )}
        {(mayCheck || isChecking) && (
          <NoticeBox kind="info" isAnnounced>
            {t.PartyReloads}
          </NoticeBox>
        )}
      </View>
    </Sheet>
  );
}

/** Shows the current party, which can be changed here without a new search. */
export function AddEditPaxModalSection() {
  const colors = useColors();
  const styles = sheet(colors);
  const shared = travellerStyles(colors);
  const [isOpen, setOpen] = useState(false);
  const summary = getPassengerDetails(useAppSelector((state) => selectPayment(state).criteria?.numTravelers));
  return (
    <View style={[shared.card, styles.card]}>
      <Icon iconName="user1" iconSize={20} iconColor={colors.textSoft} />
      <Text style={[styles.text, styles.summary]}>{`${withColon(texts().Travelers)} ${summary}`}</Text>
      <PressArea style={styles.change} onPress={() => setOpen(true)}>
        <Text style={shared.link}>{texts().AddChange}</Text>
      </PressArea>
      {isOpen && <AddEditPaxModal onClose={() => setOpen(false)} />}
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    summary: { flex: 1 },
    change: { minHeight: 44, justifyContent: 'center' },
    open: {
      ...StyleSheet.absoluteFill,
      left: undefined,
      right: 10,
      justifyContent: 'center',
      pointerEvents: 'none',
    },
    body: { padding: 16, gap: 12 },
    row: { minHeight: 44, justifyContent: 'center' },
    text: { fontSize: 14, lineHeight: 20, color: colors.text },
    box: {
      width: 32,
      height: 32,
      borderWidth: 1,
      borderRadius: 16,
      borderColor: colors.controlBorder,
      alignItems: 'center',
      justifyContent: 'center',
    },
    disabled: { opacity: 0.4 },
    sign: { fontSize: 18, lineHeight: 22, color: colors.text },
    count: { minWidth: 28, fontSize: 16, textAlign: 'center', color: colors.text },
    ages: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
    age: {
      flexBasis: '45%',
      flexGrow: 1,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: colors.controlBorder,
    },
    check: { margin: 12 },
  }),
);
