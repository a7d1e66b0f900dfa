import { useEffect } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { dispatchTrips } from '../../../domain/state/tripsState';
import { getBoardingPassInBackground } from '../../../services/boardingPass/boardingPassActions';
import { BoardingPassPendingIcon } from '../boardingPassIcons';
import { logPassEvent } from '../passLog';

type BoardingPassPendingProps = {
  guid: string;
  transactionId?: string | number;
  isNewer: boolean;
  fromNotification?: boolean;
};

/** Shown after check-in was bought, until the boarding passes arrive. */
export function BoardingPassPending({
  guid,
  transactionId,
  isNewer,
  fromNotification,
}: BoardingPassPendingProps) {
  const styles = boardingPassPendingStyles(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  useEffect(() => {
    if (isNewer) logPassEvent('BOARDING_PASS_PENDING_SECTION_DISPLAYED', { guid }, fromNotification);
  }, [guid, isNewer, fromNotification]);
  // The passes may have arrived since the booking was loaded, so they are requested now and whenever the app becomes
  // active.
  useEffect(() => {
    if (!transactionId) return;
    const requestPasses = () => dispatchTrips(getBoardingPassInBackground({ transactionId }));
    requestPasses();
    const watch = AppState.addEventListener('change', (phase) => phase === 'active' && requestPasses());
    return () => watch.remove();
  }, [transactionId]);
  return (
    <View style={styles.page} testID="boarding-pass-pending">
      <BoardingPassPendingIcon />
      <ResponsiveText style={styles.text}>
        {isNewer ? texts.BoardingPassPendingNotificationMessage : texts.BoardingPassPendingMessage}
      </ResponsiveText>
    </View>
  );
}

export const boardingPassPendingStyles = kitThemed(({ Text }) =>
  StyleSheet.create({
    page: { alignItems: 'center', padding: normalize(20), gap: normalizeHeight(8) },
    text: { fontSize: 14, lineHeight: 21, textAlign: 'center', color: Text.Primary },
  }),
);
