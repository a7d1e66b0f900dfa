import { StyleSheet, Text, View } from 'react-native';
import { MASKED } from '../../../common/form/masks';
import { withColon } from '../../../common/text/withColon';
import { themed, useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { airHistory } from '../../config/airHistory';
import { useAppSelector } from '../../store/hooks';
import { selectTravelers } from '../../store/payment/paymentSelectors';
import type { Traveler } from '../../store/payment/records';
import { getBirthDate } from './birthDates';

const nameOf = ({ Title, FirstName, MiddleName, LastName }: Traveler) =>
  [Title, FirstName, MiddleName, LastName].filter(Boolean).join(' ');

function editPax(index: number): void {
  logEvent(analyticsEvents.BookEditTravelerClicked);
  const queryParts = airHistory.location.search
    .replace(/^\?/, '')
    .split('&')
    .filter((part) => part && !part.toLowerCase().includes('paxidx'));
  airHistory.push({ pathname: '/air/editpax', search: [...queryParts, `paxidx=${index}`].join('&') });
}

type ListProps = {
  /** Masks the gender and birth date, for a picture of the page. */
  isCapture?: boolean;
  /** True when a declined card is replaced after the booking: the travellers can no longer be edited. */
  isCcdOnApps?: boolean;
};

/** Lists the travellers for a final check before the booking. */
export function EditTravelerList({ isCapture, isCcdOnApps }: ListProps) {
  const styles = sheet(useColors());
  const travelers = useAppSelector(selectTravelers);
  const { Male, Female } = globalThis.iLn.TravelerResources;
  const { EditNames } = globalThis.iLn.PaymentResources;
  return travelers?.map((traveler, index) => {
    const gender = String(traveler.Gender) === '1' ? Male : Female;
    const name = nameOf(traveler);
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: travellers are identified by their position
      <View key={index} style={styles.row}>
        <View style={styles.texts}>
          <Text style={[styles.text, styles.bold]}>{`${index + 1}. ${name}`}</Text>
          <Text style={styles.text}>
            {isCapture ? MASKED : `${gender}  |   ${getBirthDate(traveler.BirthDate)}`}
          </Text>
        </View>
        {!isCcdOnApps && (
          <PressArea
            style={styles.edit}
            onPress={() => editPax(index)}
            accessibilityRole="link"
            accessibilityLabel={`${withColon(EditNames)} ${name}`}
            testID={`edit_${index + 1}`}
          >
            <Text style={styles.link}>{EditNames}</Text>
          </PressArea>
        )}
      </View>
    );
  });
}

const sheet = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 4 },
    texts: { flex: 1 },
    text: { fontSize: 14, lineHeight: 20, color: colors.text },
    bold: { fontWeight: 'bold' },
    edit: { minHeight: 44, minWidth: 44, justifyContent: 'center', alignItems: 'flex-end' },
    link: { fontSize: 14, color: colors.link },
  }),
);
