/*
 * Shows a message that check-in is not on sale, together with the airline's confirmation number
 * and a button that copies it. The chosen flight is the only state, and the number is looked up
 * from it on each render. Tabs for choosing a flight appear only when the flights do not share one
 * number. Display, flight change and copying are each logged with the booking's guid.
 */
import uniq from 'lodash/uniq';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { getFlightSegmentsForTabbar } from '../../domain/booking/flightSegments';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import { Tabbar } from '../../shell/header/Tabbar';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';
import { useCopyNotice } from '../kit/useCopyNotice';
import { BoardingPassUnavailableIcon } from './boardingPassIcons';
import { logPassEvent } from './passLog';

type BoardingPassUnavailableProps = {
  confirmationTrip: MaybeTrip;
  guid: string;
  fromNotification?: boolean;
  showSnackbar: ShowSnackbar;
};

/**
 * Shown if the app does not sell check-in for the booking. The traveller can copy the airline's confirmation number
 * instead.
 */
export function BoardingPassUnavailable(props: BoardingPassUnavailableProps) {
  const { confirmationTrip, guid, fromNotification, showSnackbar } = props;
  const styles = boardingPassUnavailableStyles(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const segments = getFlightSegmentsForTabbar(confirmationTrip);
  // Starts with the first flight. Without flights it is undefined, no number is found, and the box
  // with the copy button is left out.
  const [chosenId, setChosenId] = useState(segments[0]?.id);
  // Looked up on each render and not stored, so it follows both the chosen tab and new trip data.
  const reference = segments.find(({ id }) => id === chosenId)?.airlinePNR;
  const copy = useCopyNotice(showSnackbar);

  // Logged when the section appears, and again only if the booking or the notification flag
  // changes, not on a change of flight.
  useEffect(() => {
    logPassEvent('BOARDING_PASS_UNAVAILABLE_SECTION_DISPLAYED', { guid }, fromNotification);
  }, [guid, fromNotification]);

  // Two flights with the numbers ABC123 and ABC123 leave one distinct value, so no tabs are
  // needed; ABC123 and XYZ789 leave two. A missing number counts as a value of its own, so a
  // flight without one also brings up the tabs beside a flight that has one.
  return (
    <View style={styles.page} testID="boarding-pass-unavailable">
      {uniq(segments.map(({ airlinePNR }) => airlinePNR)).length > 1 && (
        <View style={styles.tabs}>
          <Tabbar
            tabs={segments.map(({ id, title }) => ({ id: String(id), title }))}
            keyExtractor={({ id }) => Number(id)}
            activeTabId={chosenId}
            onTabPress={(id) => {
              logPassEvent(
                'BOARDING_PASS_UNAVAILABLE_SEGMENT_CHANGE',
                { guid, segmentId: id },
                fromNotification,
              );
              // The tabs carry their ids as strings, but the lookup above compares with strict
              // equality against numeric ids. Without the conversion "2" would not match 2, and
              // the number would disappear after a press.
              setChosenId(Number(id));
            }}
            scrollable
            accessibilityLabel={texts.BoardingPassConfirmationNumberLabel}
          />
        </View>
      )}
      <View style={styles.centered}>
        <BoardingPassUnavailableIcon />
      </View>
      <ResponsiveText style={styles.message}>{texts.BoardingPassUnavailableMessage}</ResponsiveText>
      {Boolean(reference?.trim()) && (
        <View style={styles.pill}>
          <ResponsiveText style={styles.reference}>{reference}</ResponsiveText>
          <Touchable
            haptics
            onPress={() => {
              const values = { guid, confirmationNo: reference };
              logPassEvent('BOARDING_PASS_UNAVAILABLE_COPY_AIRLINE_CODE', values, fromNotification);
              // The number is copied exactly as it is displayed. Trimming is used only to decide
              // whether there is anything to show, so a number made of spaces hides the whole box.
              copy(reference);
            }}
            accessibilityLabel={`${texts.BoardingPassCopyText} ${reference}`}
            style={styles.copy}
            testID="boarding-pass-copy"
          >
            <ResponsiveText style={styles.copyText}>{texts.BoardingPassCopyText}</ResponsiveText>
          </Touchable>
        </View>
      )}
    </View>
  );
}

/**
 * The box is at least 44 high: a scaled height of 40 is raised to 44, while 50 is kept. The copy
 * button fills that height, and the hidden overflow cuts its background off at the rounded
 * corners.
 */
const boardingPassUnavailableStyles = kitThemed(({ Primary, Light, Text }) =>
  StyleSheet.create({
    page: { paddingHorizontal: normalize(20), gap: normalizeHeight(8) },
    tabs: { paddingVertical: normalizeHeight(4) },
    centered: { alignItems: 'center' },
    message: { fontSize: 14, lineHeight: 21, textAlign: 'center', color: Text.Primary },
    pill: {
      alignSelf: 'center',
      height: Math.max(44, normalizeHeight(33)),
      marginTop: normalizeHeight(10),
      flexDirection: 'row',
      alignItems: 'center',
      borderWidth: 1,
      borderRadius: 4,
      borderColor: Primary,
      overflow: 'hidden',
    },
    reference: {
      paddingHorizontal: normalizeWidth(16),
      fontSize: 14,
      fontWeight: '600',
      color: Primary,
      backgroundColor: Light,
    },
    copy: {
      height: '100%',
      justifyContent: 'center',
      paddingHorizontal: normalizeWidth(16),
      backgroundColor: Primary,
    },
    copyText: { fontSize: 14, fontWeight: '600', color: Light },
  }),
);
