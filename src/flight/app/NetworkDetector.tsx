import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { useColors } from '../../common/ui/colors';
import { useIsModalOpen } from '../../common/ui/NamedModal';
import { Sheet } from '../../common/ui/Sheet';
import { watchNetwork } from '../../platform/networkState';
import { MidScreenButton } from '../checkout/outcome/screens/MidScreenButton';
import { midScreenStyles } from '../checkout/outcome/screens/midScreenStyles';
import { offlineNotice } from '../ui/showFailure';

/** Time after the start during which the connection state reported by the phone is ignored, in ms. */
const READY_MS = 1000;

/** Tells the traveller when the connection is lost: once for each loss, and not before other dialogs are closed. */
export function NetworkDetector() {
  const styles = midScreenStyles(useColors());
  const [isOffline, setOffline] = useState(false);
  const [isReady, setReady] = useState(false);
  const [isShown, setShown] = useState(false);
  const isModalOpen = useIsModalOpen();
  useEffect(() => watchNetwork((isConnected) => setOffline(!isConnected)), []);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), READY_MS);
    return () => clearTimeout(timer);
  }, []);
  const isDue = isOffline && isReady && !isModalOpen;
  useEffect(() => {
    if (!isOffline) setShown(false);
    else if (isDue && offlineNotice.isNeeded()) setShown(true);
    else if (isDue) setOffline(false);
  }, [isOffline, isDue]);
  useEffect(() => {
    offlineNotice.show(isShown);
    return () => offlineNotice.show(false);
  }, [isShown]);
  const reLaunch = () => setOffline(false);
  const { Offline, OfflineMessage } = globalThis.iLn.ShellResources;
  return (
    <Sheet place="middle" title={Offline} visible={isShown} onRequestClose={reLaunch}>
      <View style={styles.body}>
        <Text style={styles.text}>{OfflineMessage}</Text>
        <MidScreenButton label={globalThis.iLn.PaymentResources.Okay} onPress={reLaunch} />
      </View>
    </Sheet>
  );
}
