import { LiveRegion } from '../../../common/ui/LiveRegion';
import { Loader } from '../../../kit/pictures/LoadingScreen';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../kit/theme/look';
import { boardingPassPendingStyles } from './pass/BoardingPassPending';

/** In place of the offer while check-in is paid for. */
export function CheckInUnderWay() {
  const styles = boardingPassPendingStyles(useKitColors());
  return (
    <LiveRegion role="alert" style={styles.page} testID="check-in-under-way">
      <Loader />
      <ResponsiveText style={styles.text}>{globalThis.iLn.SelfServeResources.CheckInUnderWay}</ResponsiveText>
    </LiveRegion>
  );
}
