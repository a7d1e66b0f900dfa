/*
 * Slides the search form over the results in a transparent modal. Behind the form lies a ground of
 * two parts, the header gradient on top and a plain colour below, so the form seems to continue
 * the header. The form closes itself through `onClose`, while the phone's back button goes through
 * `goBack`.
 */
import { StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { NamedModal } from '../../../../common/ui/NamedModal';
import { DebugOptions } from '../../../debugMenu/DebugMenu';
import { useAppSelector } from '../../../store/hooks';
import { isDarkSkin } from '../../../ui/skins/airSkin';
import { Spinner } from '../../../ui/spinner';
import { FlightSearchWidgetContainerView } from '../../../widget/FlightSearchWidgetContainerView';
import { GradientBackgroud, headerColors } from './GradientBackground';

type WidgetModalProps = {
  currPage: string;
  onClose(): void;
  /** Style of the status bar after the phone's back button has closed the form. */
  barStyle: 'light-content' | 'dark-content';
  direction: 'diagonal' | 'down';
};

/** Full search form over the results. */
export function WidgetModal({ currPage, onClose, barStyle, direction }: WidgetModalProps) {
  const { height } = useWindowDimensions();
  const { page, card } = useColors();
  // In the dark skin the form has the same black as the page, so its background uses the card colour.
  const backgroundColor = isDarkSkin() ? card : page;
  // Read from the form's own state, not from the listed search, so the ground changes as soon as
  // the traveller picks another trip type. The lower part is then as high as the window instead of
  // 70%. In a ground 800 high, 280 of gradient and 560 below already exceed it, and the surplus is
  // clipped.
  const isMultiCity = useAppSelector((state) => state.flightSearchDetails.tripType === 'MULTICITY');
  // Only this way of closing sets the status bar style; the form's `toggleWidget` calls `onClose`
  // alone.
  const goBack = () => {
    onClose();
    StatusBar.setBarStyle(barStyle);
  };
  return (
    <NamedModal
      label={globalThis.iLn.ListingResources.EditSearch}
      visible
      transparent
      animationType="slide"
      onRequestClose={goBack}
    >
      <View style={styles.backdrop}>
        <View style={styles.ground}>
          <GradientBackgroud colors={headerColors()} direction={direction} style={styles.gradient} />
          <View style={[styles.rest, { backgroundColor, height: isMultiCity ? height : '70%' }]} />
        </View>
        <Spinner />
        <FlightSearchWidgetContainerView currPage={currPage} toggleWidget={onClose} />
        <DebugOptions />
      </View>
    </NamedModal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: 'rgba(0,0,0,0.3)' },
  ground: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  gradient: { height: 280, width: '100%' },
  rest: { flexGrow: 1 },
});
