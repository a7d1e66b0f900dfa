import { LiveRegion } from '../../../common/ui/LiveRegion';
import { Loader } from '../../../kit/pictures/LoadingScreen';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../kit/theme/look';
import { boardingPassPendingStyles } from './pass/BoardingPassPending';

/** Shown instead of the offer while the payment for check-in is in progress. */
export function CheckInUnderWay() {
  const styles = boardingPassPendingStyles(useKitColors());
  return (
    <LiveRegion role="alert" style={styles.page} testID="check-in-under-way">
      <Loader />
      <ResponsiveText style={styles.text}>{globalThis.iLn.SelfServeResources.CheckInUnderWay}</ResponsiveText>
    </LiveRegion>
  );
}
