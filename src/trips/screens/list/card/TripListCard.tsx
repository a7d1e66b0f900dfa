/*
 * Draws a trip in the list as a pressable card with an alert, a picture, the booking's texts and,
 * for a trip booked on another site, a button that leads there. One component serves both
 * versions: the version picks the style sheet, the head, the body and the place of the alert.
 * cardState turns the trip into a state object while rendering, and cardAlert as well as both
 * press handlers work from that same object, so what is logged and opened matches what is shown.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { Button } from '../../../../kit/controls/Button';
import { Touchable } from '../../../../kit/controls/Touchable';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { allowedFlowType } from '../../../domain/booking/tripLists';
import type { TripListItem } from '../../../domain/records/tripListItem';
import { Card } from '../../card/Card';
import { NextIcon } from '../../kit/tripIcons';
import { regionOf } from '../regions';
import { UpcomingTripAlert, UpcomingTripAlertV3 } from '../UpcomingTripAlert';
import { type OpenBooking, onSwitchPortal, onTripListCardPress } from './cardActions';
import { type CardVersion, cardAlert, cardState, type ListType } from './cardState';
import { TripListBodyV3 } from './LightTripListBody';
import { TripHeadIconV2, TripHeadIconV3 } from './TripHeadIcon';
import { TripListBodyV2 } from './TripListBody';

type TripListCardProps = {
  trip: TripListItem;
  type: ListType;
  airportTaxiEnabled?: boolean;
  onViewBooking?: OpenBooking;
};

/**
 * A fixed colour that does not come from the theme, unlike the colours in the style sheets.
 */
const NEXT = '#005daa';

/** Pressing anywhere on the card opens the trip or, if it was booked on another site, that site. */
function TripListCard({
  trip,
  type,
  airportTaxiEnabled,
  onViewBooking,
  version,
}: TripListCardProps & { version: CardVersion }) {
  const styles = tripListCardStyles[version](useKitColors());
  // useIsCrowded stands left of && so that the hook runs for both versions. Only V2 stacks the
  // picture above the texts; its body then drops flex: 1, which in a column would act on the
  // height instead of the width.
  const isStacked = useIsCrowded() && version === 'V2';
  // May return only after the hooks above, or their number would differ between renders.
  if (!allowedFlowType(trip.FlowType, airportTaxiEnabled)) return null;

  const state = cardState(trip, type, version);
  const { isElsewhere, portalId } = state;
  const alert = cardAlert(trip, state);
  // Without an alert, spreading undefined adds nothing and the strip carries just the two styles.
  const strip = { ...alert, alertTextStyles: styles.alertText, containerTextStyles: styles.alert };
  const [Head, Body] = version === 'V3' ? [TripHeadIconV3, TripListBodyV3] : [TripHeadIconV2, TripListBodyV2];
  // The text contains {{portal}}, which the button replaces through a function. A plain string
  // would have characters such as $& in it read as a replacement pattern.
  const { CrossPortalListingButtonText } = globalThis.iLn.SelfServeResources;

  // The button is a sibling of the Touchable, laid over its lower edge, and not a child. A press
  // on it thus runs onSwitchPortal alone, without the events of a card press. Since it is
  // positioned absolutely it takes up no room, so isElsewhere also adds padding at the bottom to
  // keep the texts clear of it.
  return (
    <Card style={styles.card}>
      <Touchable
        haptics
        onPress={() => onTripListCardPress(state, version, onViewBooking)}
        testID={`trip-list-card-${version.toLowerCase()}`}
      >
        {version === 'V2' && (
          <Card.Head>
            <UpcomingTripAlert {...strip} />
          </Card.Head>
        )}
        <Card.Content style={[styles.content, isElsewhere && styles.contentWithButton]}>
          {version === 'V3' && <UpcomingTripAlertV3 {...strip} />}
          <View style={isStacked ? undefined : styles.row}>
            <Head flowType={trip.FlowType} trip={trip} />
            <View style={[styles.body, !isStacked && styles.filling, isElsewhere && styles.bodyWithButton]}>
              <Body trip={trip} type={type} />
              <NextIcon strokeColor={NEXT} />
            </View>
          </View>
        </Card.Content>
      </Touchable>
      {isElsewhere && (
        <Button
          type="OUTLINE"
          haptics
          onPress={() => onSwitchPortal(state, version)}
          containerStyle={styles.button}
          style={styles.buttonText}
          testID="switch-portal-button"
        >
          {CrossPortalListingButtonText.replace('{{portal}}', () => regionOf(portalId))}
        </Button>
      )}
    </Card>
  );
}

/**
 * memo compares props by reference. A trip changed in place does not redraw the card, and a new
 * onViewBooking function on each render of the list redraws it every time.
 */
export const TripListCardV2 = memo((props: TripListCardProps) => <TripListCard {...props} version="V2" />);
export const TripListCardV3 = memo((props: TripListCardProps) => <TripListCard {...props} version="V3" />);

/** May be lower than a finger needs, because a press beside the button hits the card, which does the same. */
const buttonHeight = () => normalizeHeight(34);

/**
 * Shared by both sheets, so that the alert looks the same in either version.
 */
const alertStyles = () => ({
  alertText: { fontSize: 11, lineHeight: 15 },
  alert: { paddingVertical: normalizeHeight(5) },
});

/**
 * Both sheets need the same keys, because TripListCard reads them without asking for the version;
 * hence the empty entries. The room for the button goes on the body in V2 and on the content in
 * V3. Before scaling, V2 keeps 34 + 12 = 46 free for a button of 34 that stands 6 above the edge,
 * which leaves 6 over it. V3 keeps 34 + 22 = 56 with the button at 12, which leaves 10.
 */
const tripListCardStyles = {
  V2: kitThemed((colors) =>
    StyleSheet.create({
      ...alertStyles(),
      card: {
        width: '100%',
        overflow: 'hidden',
        borderRadius: 8,
        borderWidth: 1,
        borderColor: colors.ActiveBackground,
        backgroundColor: colors.Light,
      },
      content: {},
      row: { flexDirection: 'row', alignItems: 'stretch' },
      filling: { flex: 1 },
      body: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: normalizeWidth(8),
        padding: normalizeWidth(10),
      },
      bodyWithButton: { paddingBottom: buttonHeight() + normalizeHeight(12) },
      contentWithButton: {},
      button: {
        position: 'absolute',
        left: '24%',
        right: normalizeWidth(10),
        bottom: normalizeHeight(6),
        height: buttonHeight(),
      },
      buttonText: { fontSize: 12, lineHeight: 16, fontWeight: '500', color: colors.Primary },
    }),
  ),
  V3: kitThemed((colors) =>
    StyleSheet.create({
      ...alertStyles(),
      card: { width: '100%', overflow: 'hidden', backgroundColor: colors.Light },
      content: { gap: normalizeHeight(5), padding: normalizeWidth(12) },
      row: { flexDirection: 'row', gap: normalizeWidth(10) },
      filling: { flex: 1 },
      body: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(8) },
      bodyWithButton: {},
      contentWithButton: { paddingBottom: buttonHeight() + normalizeHeight(22) },
      button: {
        position: 'absolute',
        left: normalizeWidth(20),
        right: normalizeWidth(20),
        bottom: normalizeHeight(12),
        height: buttonHeight(),
      },
      buttonText: { fontSize: 12, lineHeight: 16, fontWeight: '500', color: colors.Primary },
    }),
  ),
};
