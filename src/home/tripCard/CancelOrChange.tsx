/*
 * Draws the foot of a trip card with one button to cancel the booking and one to modify it.
 * Neither changes the booking here: both hand its guid and the wanted kind of chat to the host app
 * through `openChat`, and then log their own event.
 */
import { View } from 'react-native';
import { logEvent } from '../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../kit/analytics/tripsEventNames';
import { Touchable } from '../../kit/controls/Touchable';
import { DeepLinkType } from '../../kit/redirection/vocabulary';
import { ResponsiveText } from '../../kit/text/ResponsiveText';
import { Card } from '../../trips/screens/card/Card';
import { tripCardStyles } from '../../trips/screens/card/tripCardStyles';

/** Opens the booking with a chat in which an agent cancels or changes it. */
function openChat(guid: string | undefined, flow: 'CANCELLATION' | 'MODIFICATION'): void {
  // Only a query string, without a host or path. A press on cancel gives
  // `?chat_flow_type=CANCELLATION&chat_medium=home_screen_upcoming_booking`.
  const url = `?chat_flow_type=${flow}&chat_medium=home_screen_upcoming_booking`;
  // The optional call does nothing if the host has not set `openAgentApp`. The press is still
  // logged in that case.
  globalThis.openAgentApp?.(true, 'booking', { guid, deepLinkType: DeepLinkType.CHATBOT, url });
}

export function CancelOrChange({ guid }: { guid?: string }) {
  const { UpcomingBookingCancelCTA, UpcomingBookingModifyCTA } = globalThis.iLn.SelfServeResources;
  const looks = tripCardStyles();
  const cancel = () => {
    openChat(guid, 'CANCELLATION');
    logEvent(EventNames.HOME_SCREEN_UPCOMING_BOOKING_CANCEL_BUTTON_CLICKED);
  };
  const modify = () => {
    openChat(guid, 'MODIFICATION');
    logEvent(EventNames.HOME_SCREEN_UPCOMING_BOOKING_MODIFY_BUTTON_CLICKED);
  };
  return (
    <Card.Foot style={looks.cancelModifyContainer}>
      <Touchable haptics onPress={cancel} style={looks.cancelModifyButton}>
        <ResponsiveText style={looks.cancelModifyText}>{UpcomingBookingCancelCTA}</ResponsiveText>
      </Touchable>
      <View style={looks.cancelModifyDivider} />
      <Touchable haptics onPress={modify} style={looks.cancelModifyButton}>
        <ResponsiveText style={looks.cancelModifyText}>{UpcomingBookingModifyCTA}</ResponsiveText>
      </Touchable>
    </Card.Foot>
  );
}
