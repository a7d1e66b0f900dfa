import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { QuietWhile } from '../../../common/ui/LiveRegion';
import { Loader } from '../../../kit/pictures/LoadingScreen';
import { screenMap } from '../../../kit/redirection/vocabulary';
import { useKitColors } from '../../../kit/theme/look';
import { inertProps } from '../../../platform/inertProps';
import { getActiveScreenSelector, getActiveWebViewSelector } from '../../domain/state/tripsSelectors';
import { getChatbotVisibleSelector } from '../../shell/chatState/chatSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import { CoachMarkPage } from '../../shell/tours/coachMarkRecords';
import {
  getActiveCoachMarkIdSelector,
  getCoachMarksForcePageUpdateSelector,
  getCoachMarksPageLoaderSelector,
  getCoachMarksPageSelector,
  getCoachMarksShownSelector,
} from '../../shell/tours/coachMarksSelectors';
import { CoachMark } from './CoachMark';

/** Informs the outer wrapper that a wrapper inside it, in a sheet, renders the tours of that sheet. */
const Covering = createContext((_isCovered: boolean): void => {});

/**
 * Returns whether the tour has to wait because something covers the booking. Afterwards, the tour continues with the
 * same step.
 */
function useIsHidden(): boolean {
  const isChatVisible = useTripsSelector(getChatbotVisibleSelector);
  const webView = useTripsSelector(getActiveWebViewSelector);
  const screen = useTripsSelector(getActiveScreenSelector);
  return Boolean(isChatVisible || webView) || screen !== screenMap.BOOKING;
}

/** Renders the guided tours above its children, which are either the whole app or the seat map in its sheet. */
export function CoachMarkWrapper({ children }: { children?: ReactNode }) {
  const { Light } = useKitColors();
  const isShown = useTripsSelector(getCoachMarksShownSelector);
  const page = useTripsSelector(getCoachMarksPageSelector);
  const id = useTripsSelector(getActiveCoachMarkIdSelector);
  const isLoading = useTripsSelector(getCoachMarksPageLoaderSelector);
  const isMeasuring = useTripsSelector(getCoachMarksForcePageUpdateSelector);
  const isHidden = useIsHidden();

  const [isCovered, setCovered] = useState(false);
  const cover = useContext(Covering);
  useEffect(() => {
    cover(true);
    return () => cover(false);
  }, [cover]);
  useEffect(() => {
    if (id) LayoutAnimation.configureNext(LayoutAnimation.Presets.linear);
  }, [id]);

  const isSeatMap = Boolean(isShown) && page === CoachMarkPage.SEAT_MAP;
  const ownsTour = !(isCovered && isSeatMap);
  const loaderShown = Boolean(isMeasuring || isLoading);
  const isTourVisible = Boolean(isShown && page) && ownsTour && !isHidden;
  return (
    <Covering.Provider value={setCovered}>
      <View style={styles.frame} testID="chatbot-wrapper-root">
        <View {...inertProps(isTourVisible)} style={styles.frame}>
          <QuietWhile isCovered={isTourVisible}>{children}</QuietWhile>
        </View>
        {isTourVisible && page && (
          <CoachMark
            coachMarkPage={page}
            activeCoachMarkId={id ?? ''}
            waitForCoachMarkToLoad={isSeatMap && Boolean(isMeasuring)}
            loaderShown={loaderShown}
          />
        )}
        {isSeatMap && ownsTour && loaderShown && (
          <View style={styles.loader}>
            <Loader color={Light} />
          </View>
        )}
      </View>
    </Covering.Provider>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: 'transparent' },
  loader: { position: 'absolute', top: '50%', left: '50%' },
});
