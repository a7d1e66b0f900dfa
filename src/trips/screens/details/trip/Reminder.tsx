import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Mark } from '../../../../common/ui/Mark';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { animateLayout } from '../../../../kit/animateLayout';
import { Touchable } from '../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import type { MaybeTrip, Trip } from '../../../domain/records/confirmationTrip';
import { DownIcon, UpIcon } from '../../kit/arrows';
import { Disclaimer } from '../../kit/Disclaimer';
import { getBrevassaAirportDetails } from './brevassaAirports';

type ReminderProps = {
  guid?: string;
  confirmationTrip?: MaybeTrip;
  trips?: readonly Trip[];
  /** The tickets were sold as one deal. */
  isSRIBrevassa?: boolean;
};

/** Advice for a trip on separate tickets. */
export function Reminder({ guid, confirmationTrip, trips, isSRIBrevassa = false }: ReminderProps) {
  const colors = useKitColors();
  const styles = sheet(colors);
  const texts = globalThis.iLn.SelfServeResources;
  const [collapsed, setCollapsed] = useState(true);
  const airports = getBrevassaAirportDetails(trips);
  const toggle = () => {
    logEvent(EventNames.BREVASSA_REMINDER_CLICKED, { guid }, { guid, collapsed, isSRIBrevassa });
    animateLayout();
    setCollapsed(!collapsed);
  };
  const notes = isSRIBrevassa
    ? [
        texts.ValueDealReminder,
        airports.layoverAirport && texts.LayoverAirportReminder,
        airports.layoverAirport && airports.waitTime && texts.WaitingTimeReminder,
      ]
    : [texts.BrevassaReminder];
  return (
    <View style={styles.box}>
      <Touchable
        haptics
        onPress={toggle}
        style={styles.head}
        aria-expanded={!collapsed}
        testID="reminder-touchable"
      >
        <Mark name="info" size={normalizeHeight(isSRIBrevassa ? 24 : 18)} color={colors.Text.Focused} />
        <ResponsiveText style={styles.title}>
          {isSRIBrevassa ? texts.ValueDealsReminderTitle : texts.BrevassaReminderTitle}
        </ResponsiveText>
        {collapsed ? <DownIcon /> : <UpIcon />}
      </Touchable>
      {!collapsed && (
        <View style={styles.body}>
          {notes.filter(Boolean).map((note) => (
            <Disclaimer
              key={note}
              disclaimer={note}
              guid={guid}
              confirmationTrip={confirmationTrip}
              textStyle={styles.text}
              disclaimerStyles={{ highlightedText: styles.highlighted }}
              dynamicContentMap={{
                layover_airport: airports.layoverAirport,
                connecting_airline: airports.connectingAirline,
                connecting_airport: airports.connectingAirport,
                that_destination: airports.connectingDestination,
                layover_time: airports.waitTime,
              }}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    box: {
      marginHorizontal: normalizeWidth(15),
      borderWidth: 1,
      borderRadius: 8,
      borderColor: colors.SecondaryBorder,
      overflow: 'hidden',
    },
    head: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(10),
      paddingHorizontal: normalizeWidth(12),
      paddingVertical: normalizeHeight(10),
    },
    title: { flex: 1, fontSize: 14, fontWeight: '600', color: colors.Text.Focused },
    body: {
      gap: normalizeHeight(10),
      paddingHorizontal: normalizeWidth(12),
      paddingBottom: normalizeHeight(12),
    },
    text: { fontSize: 11, lineHeight: 15, color: colors.Text.Secondary },
    highlighted: { fontSize: 12, color: colors.Text.Warning },
  }),
);
