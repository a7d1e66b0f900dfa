import { useWatch } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';
import { withColon } from '../../../common/text/withColon';
import { themed, useColors } from '../../../common/ui/colors';
import { Mark } from '../../../common/ui/Mark';
import { PressArea } from '../../../common/ui/PressArea';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import type { PaxDates, TravelerType } from '../../store/payment/records';
import { getBirthDate, parseDate } from './birthDates';
import type { FormTraveler } from './formValues';
import { travellerStyles } from './travellerStyles';

const texts = () => globalThis.iLn.TravelerResources;

function kindOf(type: TravelerType, paxDates: readonly PaxDates[]): string {
  const t = texts();
  switch (type) {
    case 'INFANTONSEAT':
      return t.SeatInfantHeader;
    case 'INFANTINLAP':
      return t.LapInfantHeader;
    case 'SENIOR':
      return t.SeniorHeader;
    case 'CHILD':
    case 'KID': {
      const band = paxDates.find(({ paxType }) => paxType === type);
      return band ? `${t.ChildHeader} (${band.minAge}-${band.maxAge - 1} ${t.Years})` : t.ChildHeader;
    }
    default:
      return t.Adult;
  }
}

export const travellerTitle = (index: number, type: TravelerType, paxDates: readonly PaxDates[]): string =>
  `${withColon(`${texts().Traveler} ${index + 1}`)} ${kindOf(type, paxDates)}`;

/** Summary of the traveller in a collapsed section. */
function Summary({ prefix }: { prefix: string }) {
  const styles = sheet(useColors());
  const { FirstName, MiddleName, LastName, BirthDate, Gender } = useWatch({ name: prefix }) as FormTraveler;
  if (!FirstName && !BirthDate) return null;
  const gender = { '1': ` ● ${texts().Male}`, '2': ` ● ${texts().Female}` }[Gender] ?? '';
  return (
    <View>
      {Boolean(FirstName || LastName) && (
        <Text style={styles.summary}>{[FirstName, MiddleName, LastName].filter(Boolean).join(' ')}</Text>
      )}
      <Text style={styles.summary}>{`${parseDate(BirthDate) ? getBirthDate(BirthDate) : ''}${gender}`}</Text>
    </View>
  );
}

type HeaderProps = {
  prefix: string;
  title: string;
  isOpen: boolean;
  /** True for the only traveller, whose section cannot be collapsed. */
  isAlone: boolean;
  hasSaved: boolean;
  onToggle: () => void;
  onOpenSaved: () => void;
};

export function SinglePaxHeaderV2(props: HeaderProps) {
  const { prefix, title, isOpen, isAlone, hasSaved, onToggle, onOpenSaved } = props;
  const colors = useColors();
  const styles = sheet(colors);
  const shared = travellerStyles(colors);
  return (
    <View style={shared.fields}>
      {isAlone ? (
        <Text role="heading" style={[styles.title, styles.alone]}>
          {title}
        </Text>
      ) : (
        <PressArea style={styles.row} onPress={onToggle} accessibilityLabel={title} aria-expanded={isOpen}>
          <View style={styles.texts}>
            <Text style={styles.title}>{title}</Text>
            {!isOpen && <Summary prefix={prefix} />}
          </View>
          <View style={isOpen && styles.turned}>
            <Mark name="down" size={20} color={colors.textSoft} />
          </View>
        </PressArea>
      )}
      {hasSaved && isOpen && (
        <PressArea
          style={shared.outlined}
          onPress={() => {
            logEvent(analyticsEvents.PaxSelectSavedClick);
            onOpenSaved();
          }}
        >
          <Text style={shared.outlinedText}>{texts().SelectSavedTravelers}</Text>
        </PressArea>
      )}
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 12 },
    texts: { flex: 1, gap: 2 },
    title: { fontSize: 16, fontWeight: 'bold', color: colors.text },
    alone: { paddingTop: 8 },
    summary: { fontSize: 14, lineHeight: 20, color: colors.textSoft },
    turned: { transform: [{ rotate: '180deg' }] },
  }),
);
