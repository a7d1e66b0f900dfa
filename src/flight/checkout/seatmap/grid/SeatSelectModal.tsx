import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { needsSeat } from '../../../../common/seats/needsSeat';
import { Markup } from '../../../../common/text/markup';
import { withColon } from '../../../../common/text/withColon';
import { themed, useColors } from '../../../../common/ui/colors';
import { Mark } from '../../../../common/ui/Mark';
import { Popover, type Rectangle } from '../../../../common/ui/Popover';
import { PressArea } from '../../../../common/ui/PressArea';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { useAppSelector } from '../../../store/hooks';
import { selectSeatMap, selectTravelers } from '../../../store/payment/paymentSelectors';
import type { Traveler } from '../../../store/payment/records';
import type { SeatMapVerbiage, SeatPassenger } from '../../../store/payment/seatRecords';
import { Currency } from '../../../ui/Currency';
import { travellerKind } from '../../travellerKinds';
import type { SeatPage } from '../screen/useSeatPage';
import type { SeatModalInfo } from '../seatAssignment';
import { isEligible } from '../seatForPassenger';

const texts = () => globalThis.iLn.PaymentResources;

/** Room that the pop-up needs below the seat. With less, it opens above, if there is more room. */
const ROOM_BELOW = 300;
const MARGIN = 10;
const ARROW_AND_EDGE = 24;

export function cleanPaxType(type: string): string {
  if (type === 'INFANTONSEAT')
    return travellerKind(type) ?? globalThis.iLn.TravelerResources.SeatInfantTitled;
  return travellerKind(type) ?? type.charAt(0).toUpperCase() + type.slice(1).toLowerCase();
}

function seatTitle({ SeatBenefits }: SeatMapVerbiage, { SeatCode, PaidSeatType }: SeatModalInfo['seat']) {
  if (!SeatBenefits?.length) return '';
  const code = Number.parseInt(String(SeatCode), 10);
  const benefit = SeatBenefits.find((one) => Number.parseInt(String(one.SeatCode), 10) === code);
  if (benefit) return benefit.Title;
  const { MainCabinExtraSeat, PreferredSeat, StandardSeat } = texts();
  if (PaidSeatType === 'MAINCABINEXTRAPAIDSEAT') return MainCabinExtraSeat;
  return PaidSeatType === 'PREFFEREDSEAT' ? PreferredSeat : StandardSeat;
}

export function passengerName({ PaxId, PaxType }: SeatPassenger, travelers: Traveler[] | null): string {
  const traveler = travelers?.find((one) => one.PaxId === PaxId || one.Order === PaxId);
  const name = [traveler?.FirstName, traveler?.MiddleName, traveler?.LastName].filter(Boolean).join(' ');
  return name || cleanPaxType(PaxType);
}

type Terms = NonNullable<SeatMapVerbiage['ExitRowSeatTermsConditions']>;

function exitTerms({ isExitRow }: SeatModalInfo, verbiage: SeatMapVerbiage | null): Terms | undefined {
  const terms = isExitRow ? verbiage?.ExitRowSeatTermsConditions : undefined;
  return Array.isArray(terms?.TermConditions) && terms.TermConditions.length ? terms : undefined;
}

const Point = ({ children }: { children: string }) => {
  const styles = panelStyles(useColors());
  return <Text style={styles.small}>{`✓ ${children}`}</Text>;
};

function ExitTerms({ terms }: { terms: Terms }) {
  const styles = panelStyles(useColors());
  return (
    <View style={styles.notes}>
      <Text style={styles.small}>{terms.SubHeader}</Text>
      {(terms.TermConditions as string[]).map((condition) => (
        <Point key={condition}>{condition.trim()}</Point>
      ))}
      {Boolean(terms.SubFooter) && <Markup text={terms.SubFooter} style={styles.small} />}
      <Text style={[styles.small, styles.bold]}>{terms.Footer}</Text>
    </View>
  );
}

function Characteristics({ characteristics }: Pick<SeatModalInfo, 'characteristics'>) {
  const styles = panelStyles(useColors());
  const lines = characteristics.flatMap(({ Description }) =>
    typeof Description === 'string' && Description ? [Description] : [],
  );
  if (!lines.length) return null;
  return (
    <View style={styles.notes}>
      {lines.map((line) => (
        <Point key={line}>{line.replace('<span>', '').replace('</span>', '')}</Point>
      ))}
    </View>
  );
}

type PassengerLineProps = {
  passenger: SeatPassenger;
  name: string;
  /** The passenger's current seat on this flight. */
  held?: string;
  hasThisSeat: boolean;
  isAllowed: boolean;
  onPress: () => void;
};

function PassengerLine({ passenger, name, held, hasThisSeat, isAllowed, onPress }: PassengerLineProps) {
  const colors = useColors();
  const styles = panelStyles(colors);
  const color = hasThisSeat ? colors.onAccent : isAllowed ? colors.link : colors.textSoft;
  const border = isAllowed ? color : colors.controlBorder;
  const action = hasThisSeat ? texts().Deselect : texts().Select;
  const nameWithSeat = held ? `${name} (${held})` : name;
  const passengerLabel = (
    <>
      <View style={[styles.badge, { borderColor: border }]}>
        <Text style={[styles.badgeText, { color }]}>{passenger.PaxId + 1}</Text>
      </View>
      <Text style={[styles.name, { color }]} numberOfLines={2}>
        {nameWithSeat}
      </Text>
    </>
  );
  if (!needsSeat(passenger.PaxType)) {
    return (
      <View style={styles.line} accessible>
        {passengerLabel}
        <Text style={styles.small}>{globalThis.iLn.TravelerResources.InfantOnLap}</Text>
      </View>
    );
  }
  return (
    <PressArea
      style={[styles.line, hasThisSeat && styles.holder]}
      disabled={!isAllowed}
      onPress={onPress}
      accessibilityLabel={`${withColon(action)} ${nameWithSeat}`}
    >
      {passengerLabel}
      <Text style={[styles.label, { color, borderColor: border }]}>{action}</Text>
    </PressArea>
  );
}

function SitTogether({ info, onPress }: { info: SeatModalInfo; onPress: () => void }) {
  const styles = panelStyles(useColors());
  const seats = info.sitTogether.map((letter) => `${info.row.RowIndex}${letter}`).join(', ');
  return (
    <PressArea
      style={styles.line}
      onPress={onPress}
      accessibilityLabel={`${texts().SitTogether} (${seats})`}
      testID="sit-together"
    >
      <Text style={[styles.name, styles.link, styles.bold]}>{`${texts().SitTogether} (${seats})`}</Text>
      <Text style={[styles.label, styles.link]}>{texts().Select}</Text>
    </PressArea>
  );
}

type SeatSelectModalProps = Pick<SeatPage, 'assignSeatToPassenger' | 'assignSitTogether' | 'closeModal'> & {
  modalInfo: SeatModalInfo;
  /** Position of the pressed seat in the window. */
  from?: Rectangle;
};

export function SeatSelectModal(props: SeatSelectModalProps) {
  const { modalInfo: info, from, closeModal } = props;
  const { passengers, selectedSeats, seatMapVerbiage } = useAppSelector(selectSeatMap);
  const travelers = useAppSelector(selectTravelers);
  const window = useWindowDimensions();
  const isCrowded = useIsCrowded();
  const colors = useColors();
  const styles = panelStyles(colors);
  const { x, y, width, height } = from ?? { x: 0, y: 0, width: 0, height: 0 };
  const below = window.height - y - height;
  const isAbove = below < ROOM_BELOW && y > below;
  const size = { width: window.width - 2 * MARGIN, maxHeight: (isAbove ? y : below) - ARROW_AND_EDGE };
  const terms = exitTerms(info, seatMapVerbiage);

  const lineOf = (passenger: SeatPassenger) => {
    const held = selectedSeats?.find(({ PaxId }) => PaxId === passenger.PaxId)?.SeatNumber;
    const hasThisSeat = held === info.seatNumber;
    return (
      <PassengerLine
        key={passenger.PaxId}
        {...{ passenger, held, hasThisSeat }}
        name={passengerName(passenger, travelers)}
        isAllowed={hasThisSeat || isEligible(info.seat, passenger.PaxId)}
        onPress={() => props.assignSeatToPassenger(passenger, info)}
      />
    );
  };

  const price = info.price !== undefined && info.price >= 0 && (
    <View style={!isCrowded && styles.price}>
      <Currency amount={info.price} currencySize={16} currencySupSize={12} currencyColor={colors.text} />
      <Text style={styles.small}>{`+ ${texts().ESAFeeApplies}`}</Text>
    </View>
  );
  const head = (
    <View style={styles.head}>
      <View style={styles.seat}>
        {terms && <Text style={[styles.text, styles.bold]}>{terms.Header}</Text>}
        <Text style={styles.number}>{info.seatNumber}</Text>
        <Text style={[styles.text, styles.bold]}>
          {seatMapVerbiage ? seatTitle(seatMapVerbiage, info.seat) : ''}
        </Text>
        {isCrowded && price}
      </View>
      {!isCrowded && price}
      <PressArea style={styles.close} onPress={closeModal} accessibilityLabel={texts().Close}>
        <Mark name="cross" size={20} color={colors.textSoft} />
      </PressArea>
    </View>
  );

  return (
    <Popover
      label={`${withColon(texts().Select_Seat)} ${info.seatNumber}`}
      visible
      from={from && { x, y, width, height }}
      placement={isAbove ? 'top' : 'bottom'}
      onRequestClose={closeModal}
      contentStyle={[styles.panel, size]}
      testID="seat-pop-up"
    >
      {!isCrowded && head}
      <ScrollView style={styles.scroll}>
        {isCrowded && head}
        {terms ? <ExitTerms terms={terms} /> : <Characteristics characteristics={info.characteristics} />}
        {info.sitTogether.length > 0 && (
          <SitTogether info={info} onPress={() => props.assignSitTogether(info)} />
        )}
        {passengers?.map(lineOf)}
      </ScrollView>
    </Popover>
  );
}

const panelStyles = themed((colors) =>
  StyleSheet.create({
    panel: { backgroundColor: colors.card, borderRadius: 8, overflow: 'hidden' },
    head: {
      flexDirection: 'row',
      alignItems: 'flex-start',
      padding: 8,
      paddingLeft: 12,
      paddingRight: 0,
      gap: 8,
    },
    seat: { flex: 1 },
    price: { alignItems: 'flex-end', paddingTop: 4 },
    close: { width: 44, height: 44, marginTop: -8, alignItems: 'center', justifyContent: 'center' },
    scroll: { flexGrow: 0, flexShrink: 1 },
    notes: { paddingHorizontal: 12, paddingVertical: 6, gap: 2 },
    text: { fontSize: 14, color: colors.text },
    small: { fontSize: 12, lineHeight: 17, color: colors.textSoft },
    bold: { fontWeight: 'bold' },
    number: { fontSize: 20, fontWeight: '500', color: colors.text },
    line: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 50,
      paddingHorizontal: 12,
      paddingVertical: 6,
      gap: 8,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.border,
    },
    holder: { backgroundColor: colors.accent },
    badge: {
      width: 20,
      height: 20,
      borderRadius: 10,
      borderWidth: 1,
      alignItems: 'center',
      justifyContent: 'center',
    },
    badgeText: { fontSize: 11 },
    // Long names wrap instead of shrinking the button.
    name: { flex: 1, minWidth: 0, fontSize: 14 },
    link: { color: colors.link, borderColor: colors.link },
    label: {
      fontSize: 13,
      borderWidth: 1,
      borderRadius: 4,
      paddingHorizontal: 10,
      paddingVertical: 5,
      overflow: 'hidden',
    },
  }),
);
