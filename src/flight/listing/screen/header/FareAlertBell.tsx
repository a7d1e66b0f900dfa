import { StyleSheet } from 'react-native';
import { PressArea } from '../../../../common/ui/PressArea';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { Drawing } from '../headerDrawings';

export type BellProps = {
  isFareAlertSignUp: boolean;
  isSearchCompleted: boolean;
  /** True during the tour of the page, in which the bell is visible but disabled. */
  isInTour: boolean;
  setFareAlertPop?: (isOpen: boolean) => void;
  displayToast?: () => void;
};

/** Offers a fare alert, or informs the traveller that there already is one. */
export function FareAlertBell(props: BellProps) {
  const { isFareAlertSignUp, isSearchCompleted, isInTour, setFareAlertPop, displayToast } = props;
  if (!isSearchCompleted && !isInTour) return null;
  const alertTap = () => {
    setFareAlertPop?.(true);
    logEvent(analyticsEvents.fareAlertClicked);
  };
  const alertTapUserLoggedin = () => {
    displayToast?.();
    logEvent(analyticsEvents.fareAlertReclicked);
  };
  return (
    <PressArea
      style={styles.bell}
      disabled={isInTour}
      onPress={isFareAlertSignUp ? alertTapUserLoggedin : alertTap}
      testID="fareAlert"
      accessibilityLabel={globalThis.iLn.ListingResources.BellIcon}
    >
      <Drawing name={isFareAlertSignUp ? 'bell' : 'bellOutline'} />
    </PressArea>
  );
}

const styles = StyleSheet.create({
  bell: { minWidth: 44, width: '10%', minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
