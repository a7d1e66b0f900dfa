import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeWidth } from '../../../../common/ui/normalize';
import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { Touchable } from '../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import { Id } from '../../../shell/elementIds';

type AirTripButtonActionsProps = {
  guid?: string;
  tripType?: string;
  flightType?: number;
  onOpenBaggageInfo?: () => void;
  onOpenTripDetails?: () => void;
  onOpenTravelerDetails?: () => void;
};

/** Buttons to the details that travellers look up most. */
export const AirTripButtonActions = memo(function AirTripButtonActions({
  guid,
  tripType,
  flightType,
  ...opens
}: AirTripButtonActionsProps) {
  const { Text } = useKitColors();
  const texts = globalThis.iLn.SelfServeResources;
  const actions = [
    {
      id: Id.BAGGAGE_TEXT_BUTTON_ACTION,
      title: texts.FlightCardBaggageTextButtonAction,
      event: EventNames.BOOKING_CARD_BAGGAGE_ACTION_PRESS,
      open: opens.onOpenBaggageInfo,
    },
    {
      id: Id.AIRLINE_CONFIRMATION_TEXT_BUTTON_ACTION,
      title: texts.FlightCardAirlineConfirmationTextButtonAction,
      event: EventNames.BOOKING_CARD_AIRLINE_CONFIRMATION_ACTION_PRESS,
      open: opens.onOpenTripDetails,
    },
    {
      id: Id.E_TICKET_TEXT_BUTTON_ACTION,
      title: texts.FlightCardETicketTextButtonAction,
      event: EventNames.BOOKING_CARD_E_TICKET_ACTION_PRESS,
      open: opens.onOpenTravelerDetails,
    },
  ];
  return (
    <View style={styles.row}>
      {actions.map(({ id, title, event, open }) => (
        <Touchable
          key={id}
          haptics
          onPress={() => {
            const facts = { guid, tripType, flightType };
            logEvent(event, facts, facts);
            open?.();
          }}
          style={styles.button}
          testID={`${id}-touchable`}
        >
          <ResponsiveText style={[styles.text, { color: Text.Link }]}>{title}</ResponsiveText>
        </Touchable>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: normalizeWidth(8),
  },
  button: { minHeight: 44, justifyContent: 'center' },
  text: { fontSize: 12, lineHeight: 20, fontWeight: '400' },
});
