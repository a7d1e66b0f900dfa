/*
 * Draws the card of one person on a booking: a heading, three name fields, the ticket number if
 * there is one and, on request, the services that can be asked of an airline. The caller chooses
 * the heading and whether services appear; the tabs for hotel guests and drivers leave them out.
 * The card keeps no state and hands the whole person on to `PassengerServices`.
 */
import { StyleSheet, View } from 'react-native';
import { withColon } from '../../../../common/text/withColon';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { capitalizeString } from '../../../../kit/text/textUtils';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import type { TravellerEntry } from '../../../domain/travellers/passengerLists';
import { getPaxTypeStr } from '../../../domain/vocabulary/passengerTypes';
import { getNameParts } from '../../kit/nameParts';
import { PassengerServices, type PassengerServicesProps } from './services/PassengerServices';

type PersonCardProps = {
  person: TravellerEntry;
  /** Label above the name, such as "Guest 1" or "Driver". */
  legend: string;
  /** Shows services that can be requested from an airline. Omitted for hotel guests and drivers. */
  services?: Omit<PassengerServicesProps, 'passenger'>;
};

export function PersonCard({ person, legend, services }: PersonCardProps) {
  const styles = sheet(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  // The three name fields below are always drawn, without checks for missing parts. The localized
  // placeholder is therefore handed over here.
  const names = getNameParts(person, texts.MainDetailsNotAvailablePlaceholder);
  // May be empty, in which case the heading is the legend alone. Otherwise it is appended: the
  // legend "Guest 1" and the type "Adult" give "Guest 1 - Adult".
  const type = capitalizeString(getPaxTypeStr(person.paxType));
  // `accessible` joins the two texts into one element, so a screen reader reads label and value as
  // one phrase instead of stopping at each.
  const field = (label: string, value: string) => (
    <View style={styles.field} accessible accessibilityLabel={`${withColon(label)} ${value}`}>
      <ResponsiveText style={styles.label}>{label}</ResponsiveText>
      <ResponsiveText style={styles.value}>{value}</ResponsiveText>
    </View>
  );
  // `passenger` is set after the spread, so the services always concern the person on this card.
  // The `Boolean` checks matter because React Native does not allow a bare string outside a text
  // element, and an empty ticket number placed before `&&` would end up as one.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <ResponsiveText style={styles.legend} accessibilityRole="header">
          {legend}
          {Boolean(type) && <ResponsiveText style={styles.type}>{` - ${type}`}</ResponsiveText>}
        </ResponsiveText>
      </View>
      <View style={styles.names}>
        {field(texts.FirstName, names.firstName)}
        {field(texts.MiddleName, names.middleName)}
        {field(texts.LastName, names.lastName)}
      </View>
      {Boolean(person.ticketNumber) && (
        <ResponsiveText style={[styles.label, styles.ticket]}>
          {texts.ETicketNumber} <ResponsiveText style={styles.value}>{person.ticketNumber}</ResponsiveText>
        </ResponsiveText>
      )}
      {services && <PassengerServices {...services} passenger={person} />}
    </View>
  );
}

/**
 * Heading, names and ticket line share a horizontal padding of 20, which keeps their left edges
 * aligned. `flex: 1` gives the three name fields equal widths.
 */
const sheet = kitThemed((colors) => {
  // Shared by the legend and the type nested in it, so that the two differ in weight only.
  const head = { fontSize: 12, lineHeight: 16, color: colors.Text.Primary } as const;
  return StyleSheet.create({
    card: { marginTop: normalizeHeight(10), gap: normalizeHeight(10) },
    head: {
      paddingHorizontal: normalizeWidth(20),
      paddingVertical: normalizeHeight(10),
      backgroundColor: colors.HighlightBackground,
    },
    legend: { ...head, fontWeight: '600' },
    type: { ...head, fontWeight: '400' },
    names: { flexDirection: 'row', gap: normalizeWidth(12), paddingHorizontal: normalizeWidth(20) },
    field: { flex: 1, gap: normalizeHeight(3) },
    label: { fontSize: 12, lineHeight: 16, fontWeight: '400', color: colors.Text.Unfocused },
    value: { fontSize: 14, lineHeight: 18, fontWeight: '600', color: colors.Text.Primary },
    ticket: { paddingHorizontal: normalizeWidth(20) },
  });
});
