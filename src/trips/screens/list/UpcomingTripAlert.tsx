/*
 * Draws a trip's most important alert in two forms, a strip and a chip, which share `AlertRow` for
 * the icon and text. Each form returns nothing unless `showAlert` is set, then takes its
 * background from `alertLook`, while the row takes the icon and text colour from the same
 * function. As both look up the same `alertType`, background and content match. Only the strip can
 * handle presses itself.
 */
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { normalize, normalizeHeight } from '../../../common/ui/normalize';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import type { TripAlertData } from '../../domain/alerts/tripAlerts';
import { alertLook } from '../card/alert/alertLook';
import { tripAlertStyles, tripAlertV3Styles } from '../card/alert/tripAlertStyles';

type AlertProps = Partial<Pick<TripAlertData, 'showAlert' | 'alertText' | 'alertType'>> & {
  alertTextStyles?: StyleProp<TextStyle>;
  containerTextStyles?: StyleProp<ViewStyle>;
};

type RowProps = AlertProps & {
  /**
   * The strip and the chip pass different style sheets, so the row relies only on these four
   * entries, which both must provide.
   */
  styles: Pick<ReturnType<typeof tripAlertStyles>, 'root' | 'head' | 'icon' | 'alertText'>;
  /**
   * Icon width and height before scaling by `normalize`.
   */
  size: number;
  /**
   * Space above the icon before scaling, so a larger number moves the icon down. The chip passes
   * 2.5 for `ALERT` and 0 for other types; the strip leaves it out.
   */
  raised?: number;
};

function AlertRow({ styles, size, raised, ...props }: RowProps) {
  const { Drawing, color } = alertLook(props.alertType);
  // A success icon gets no colour from here, so the drawing's own default applies, while the text
  // beside it still uses `color`.
  const iconColor = props.alertType === 'SUCCESS' ? undefined : color;
  return (
    <View style={[styles.root, props.containerTextStyles]}>
      <View style={styles.head}>
        {Drawing && (
          <View style={[styles.icon, { paddingTop: normalizeHeight(raised) }]}>
            <Drawing width={normalize(size)} height={normalize(size)} color={iconColor} />
          </View>
        )}
      </View>
      <ResponsiveText style={[styles.alertText, { color }, props.alertTextStyles]}>
        {props.alertText}
      </ResponsiveText>
    </View>
  );
}

type UpcomingTripAlertProps = AlertProps &
  Partial<Pick<TripAlertData, 'action' | 'showAlertAction'>> & {
    /** If omitted, the element around the strip receives the presses. */
    onAlertPress?: () => void;
  };

/** Strip at the top of a trip's card with the most important alert. */
export function UpcomingTripAlert({ showAlert, onAlertPress, ...props }: UpcomingTripAlertProps) {
  if (!showAlert) return null;
  // A missing action counts as `NONE`, which gives the test ID `trip-alert-NONE` and a press
  // opacity of 0 instead of 0.1.
  const { action = 'NONE', showAlertAction } = props;
  const styles = tripAlertStyles();
  // Built once because both branches below wrap the same row, either in a `Touchable` or in a
  // plain view with the same style and test ID.
  const row = <AlertRow {...props} styles={styles} size={16} />;
  const testID = `trip-alert-${action}`;
  return (
    <View style={[styles.wrapper, { backgroundColor: alertLook(props.alertType).ground }]}>
      {onAlertPress ? (
        <Touchable
          haptics={showAlertAction}
          opacity={action === 'NONE' ? 0 : 0.1}
          onPress={onAlertPress}
          style={styles.touchable}
          testID={testID}
        >
          {row}
        </Touchable>
      ) : (
        <View style={styles.touchable} testID={testID}>
          {row}
        </View>
      )}
    </View>
  );
}

/** Like `UpcomingTripAlert`, but as a chip. The card around it receives all presses. */
export function UpcomingTripAlertV3({ showAlert, ...props }: AlertProps) {
  if (!showAlert) return null;
  const styles = tripAlertV3Styles();
  // Not every look needs a `ground`: without one, the chip keeps whatever background its wrapper
  // style has.
  const { ground } = alertLook(props.alertType);
  const isAlert = props.alertType === 'ALERT';
  return (
    <View style={[styles.wrapper, ground ? { backgroundColor: ground } : undefined]}>
      <AlertRow {...props} styles={styles} size={isAlert ? 14 : 12} raised={isAlert ? 2.5 : 0} />
    </View>
  );
}
