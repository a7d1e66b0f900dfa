/*
 * Shows one recommended extra on the card of an upcoming booking, with an icon, texts and a
 * button, or a skeleton while the answer is pending, or nothing. Two exported versions share one
 * component and differ in whether boarding passes are recommended and in their test ID. The
 * recommended kind drives the rest: it selects the texts and icon, names the logged events and
 * decides where a press leads. `NONE` stands for no recommendation.
 */
import upperFirst from 'lodash/upperFirst';
import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getParsedData } from '../../common/storage/parsedData';
import { withColon } from '../../common/text/withColon';
import { normalize, normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import { Skeleton } from '../../common/ui/Skeleton';
import { logEvent } from '../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../kit/analytics/tripsEventNames';
import { Button } from '../../kit/controls/Button';
import { ResponsiveText } from '../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../kit/theme/look';
import {
  getAncillaryNudgeMessagingHomeScreenUpcomingBookingExperimentLoaderSelector,
  getAncillaryNudgeMessagingHomeScreenUpcomingBookingExperimentSelector,
} from '../../trips/domain/state/tripsSelectors';
import { dispatchTrips } from '../../trips/domain/state/tripsState';
import { AncillaryServiceNames as kinds } from '../../trips/domain/vocabulary/additionalServices';
import {
  BagIcon,
  BoardingPassIcon,
  InsuranceIcon,
  SeatIcon,
  TravelAssistClassicIcon,
} from '../../trips/screens/kit/tripIcons';
import { updateUpcomingBookingCardLoggedEvents } from '../../trips/services/ancillaries/ancillaryActions';
import {
  getLoggedEventsSelector,
  getUpcomingConfirmationLoaderSelector,
  getUpcomingConfirmationSelector,
} from '../../trips/services/homeCard/homeCardSelectors';
import { useTripsSelector } from '../../trips/shell/store/hooks';
import { handleAddOnRedirection, matchGuidsOfBookingAndBestBooking } from './cardLinks';
import { type HomeBooking, isOpenBooking } from './homeBooking';
import { NONE, useRecommendation } from './useRecommendation';

/**
 * `isCCD`, `isCCV` and `isSchedChange` are not read by the component itself. They reach
 * `isOpenBooking` with the other props, which decides whether the booking can have a
 * recommendation.
 */
export type NudgeProps = {
  tid?: number | string;
  guid?: string;
  flowType?: number;
  tripType?: number;
  isCCD?: boolean;
  isCCV?: boolean;
  isSchedChange?: boolean;
  bookingDetails: HomeBooking;
  /** Called with the height of the recommendation. When the height changes, the content below moves. */
  onHeightChange?: (height: number) => void;
};

/**
 * Several kinds share an icon. A kind that is not listed gives undefined, so callers must check
 * before they render it.
 */
const icons: Readonly<Record<string, ComponentType<{ height?: number; width?: number }>>> = {
  [kinds.SEAT]: SeatIcon,
  [kinds.BAGGAGE]: BagIcon,
  [kinds.BLUE_RIBBON_BAG]: BagIcon,
  [kinds.INSURANCE]: InsuranceIcon,
  [kinds.INSURANCE_UPGRADE]: InsuranceIcon,
  [kinds.TRAVEL_ASSIST_CLASSIC]: TravelAssistClassicIcon,
  [kinds.BOARDING_PASS]: BoardingPassIcon,
};
export const getIconForRecommendationNudge = (kind: string) => icons[kind];

/**
 * One entry of the list in the resources. `serviceType` is the key that is compared with the
 * recommended kind.
 */
type NudgeTexts = {
  serviceType: string;
  nudgeHeader: string;
  nudgeMessage: string;
  nudgeButtonText: string;
};

/**
 * Picks the first entry whose `serviceType` equals `kind`, from the second list if
 * `hasSecondTexts` is set. A kind without an entry gives undefined, and the nudge then has at most
 * an icon to show.
 */
export function getAncillaryNudgeDetailObject(kind: string, hasSecondTexts = false): NudgeTexts | undefined {
  const { UpcomingTripAncillaryNudge, UpcomingTripAncillaryNudgeV2 } = globalThis.iLn.SelfServeResources;
  const texts = getParsedData<NudgeTexts[]>(
    hasSecondTexts ? UpcomingTripAncillaryNudgeV2 : UpcomingTripAncillaryNudge,
    [],
  );
  return texts.find(({ serviceType }) => serviceType === kind);
}

/**
 * A missing setting counts as switched off, because the optional chain ends in undefined.
 */
const canRecommend = (props: NudgeProps): boolean =>
  Boolean(
    globalThis.torvikSetting?.ServiceModeConfigurationSettings?.UpcomingBookingAncillaryRecommendationEnabled,
  ) && isOpenBooking(props.bookingDetails, props);

/** How long to keep space for a recommendation, in ms. Services that take longer may never answer. */
const LONGEST_WAIT_MS = 15_000;

/** Returns what to recommend for the booking, and whether to keep space for the recommendation while it is loading. */
function useShownKind(props: NudgeProps, recommendsPasses: boolean) {
  // The store holds the confirmation of one trip, which need not be the booking on this card. Its
  // guid is therefore compared before the trip is used for a recommendation.
  const trip = useTripsSelector(getUpcomingConfirmationSelector);
  const isLoading = Boolean(useTripsSelector(getUpcomingConfirmationLoaderSelector));
  const isPossible = canRecommend(props);
  const isLoaded = matchGuidsOfBookingAndBestBooking(trip, props.guid);
  // The hook is called on each render, as React requires, and the first argument switches it on.
  // It stays off until the loaded trip is the one on this card.
  const { kind, isAwaited } = useRecommendation(isPossible && isLoaded, recommendsPasses);
  const [isStillWaiting, setStillWaiting] = useState(true);
  // The wait starts when the component mounts and is not restarted when the booking changes. The
  // cleanup stops the timer from setting state after an unmount.
  useEffect(() => {
    const timer = setTimeout(() => setStillWaiting(false), LONGEST_WAIT_MS);
    return () => clearTimeout(timer);
  }, []);
  // Space is kept while the recommendation is awaited or while the trip of this card is still
  // loading. After 15 seconds the space goes, but `kind` does not depend on the timer, so a late
  // recommendation still appears.
  return { kind, keepsRoom: isStillWaiting && isPossible && (isAwaited || (isLoading && !isLoaded)) };
}

/** Logs once per booking that something was recommended, and what it was. */
function useShownEvents(kind: string, facts: Record<string, unknown>): void {
  // Names already logged are kept in the store and not in the component, so mounting the card
  // again does not log them again.
  const logged = useTripsSelector(getLoggedEventsSelector);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of `kind` must run this
  useEffect(() => {
    if (kind === NONE) return;
    const names = [
      EventNames.UPCOMING_BOOKING_ANCILLARY_RECOMMENDATION_SHOWN,
      `${EventNames.UPCOMING_BOOKING_RECOMMENDED}_${kind.toLowerCase()}`,
    ];
    for (const name of names) {
      // The names are checked one by one. If the kind changes from seats to bags, the general name
      // is skipped as already logged, and only the name that ends in the new kind is sent.
      if (logged?.includes(name)) continue;
      logEvent(name, facts, facts);
      dispatchTrips(updateUpcomingBookingCardLoggedEvents(name));
    }
  }, [kind]);
}

type VersionProps = NudgeProps & { recommendsPasses: boolean; testID: string };

function Nudge({ recommendsPasses, testID, ...props }: VersionProps) {
  const { tid, guid, flowType, tripType } = props;
  const { kind, keepsRoom } = useShownKind(props, recommendsPasses);
  // While the experiment is loading, it is not known which list of texts applies. The nudge is
  // held back until then, so that its wording does not change before the user's eyes.
  const isAsking = useTripsSelector(
    getAncillaryNudgeMessagingHomeScreenUpcomingBookingExperimentLoaderSelector,
  );
  const hasSecondTexts = Boolean(
    useTripsSelector(getAncillaryNudgeMessagingHomeScreenUpcomingBookingExperimentSelector),
  );
  // A new object on each render. As a dependency of the effect in `useShownEvents` it would run
  // that effect every time.
  const facts = { flowType, tripType, guid, highestPropensityItemType: kind };
  useShownEvents(kind, facts);
  const styles = ancillaryRecommenderNudgeStyles(useKitColors());

  // One press logs two events: one with the kind in its name, to tell the extras apart, and one
  // with the same name for all kinds.
  const handleAddOnRedirectionWithLogs = () => {
    handleAddOnRedirection(kind, guid, tid);
    logEvent(`${EventNames.UPCOMING_BOOKING_RECOMMENDATION_CLICKED}_${kind.toLowerCase()}`, facts, facts);
    logEvent(EventNames.UPCOMING_BOOKING_RECOMMENDATION_ADD_CLICKED, facts, facts);
  };

  const texts = kind === NONE ? undefined : getAncillaryNudgeDetailObject(kind, hasSecondTexts);
  const Icon = getIconForRecommendationNudge(kind);
  // Without an icon and texts, the box would be empty.
  const isShown = !isAsking && kind !== NONE && Boolean(texts || Icon);
  // The outer view is rendered in every state, and its height is what the host receives. The host
  // therefore also learns when the skeleton gives way to the nudge or to nothing.
  return (
    <View testID={testID} onLayout={({ nativeEvent }) => props.onHeightChange?.(nativeEvent.layout.height)}>
      {!isShown && (keepsRoom || (isAsking && kind !== NONE)) && <Skeleton style={styles.room} />}
      {isShown && (
        <View style={styles.nudge}>
          {Icon && <Icon height={normalize(30)} width={normalize(30)} />}
          <View style={styles.texts}>
            <ResponsiveText style={styles.header}>{upperFirst(texts?.nudgeHeader)}</ResponsiveText>
            <ResponsiveText style={styles.message}>{texts?.nudgeMessage}</ResponsiveText>
          </View>
          <Button
            type="OUTLINE"
            haptics
            onPress={handleAddOnRedirectionWithLogs}
            containerStyle={styles.button}
            style={styles.label}
            accessibilityLabel={texts && `${withColon(texts.nudgeButtonText)} ${texts.nudgeHeader}`}
          >
            {texts?.nudgeButtonText}
          </Button>
        </View>
      )}
    </View>
  );
}

/** Recommends the one extra that the traveller is most likely to buy next. A press opens the page that sells it. */
export const AncillaryRecommendationNudge = (props: NudgeProps) => (
  <Nudge {...props} recommendsPasses={false} testID="ancillary-recommendation-nudge" />
);

/** Like `AncillaryRecommendationNudge`, but recommends the boarding pass first shortly before departure. */
export const AncillaryRecommendationNudgeV2 = (props: NudgeProps) => (
  <Nudge {...props} recommendsPasses testID="ancillary-recommendation-nudge-v2" />
);

/**
 * `room` is the skeleton that stands in for `nudge`. Both have the same bottom margin and corner
 * radius, so change them together, or the content below moves when one replaces the other.
 */
const ancillaryRecommenderNudgeStyles = kitThemed((colors) =>
  StyleSheet.create({
    nudge: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(10),
      marginBottom: normalizeHeight(16),
      padding: normalize(10),
      borderWidth: 1,
      borderLeftWidth: 4,
      borderRadius: 8,
      borderColor: colors.SecondaryBorder,
      borderLeftColor: colors.ActiveBorder,
      backgroundColor: colors.Light,
    },
    // Height of most recommendations.
    room: { height: 46 + 2 * normalize(10), marginBottom: normalizeHeight(16), borderRadius: 8 },
    texts: { flex: 1, gap: normalizeHeight(2) },
    header: {
      fontSize: 14,
      lineHeight: 18,
      fontWeight: '700',
      color: colors.Text.Primary,
    },
    message: { fontSize: 12, lineHeight: 16, color: colors.Text.Secondary },
    button: { height: 44, borderWidth: 1, borderRadius: 22 },
    label: { fontSize: normalize(14), lineHeight: normalize(18), paddingHorizontal: normalizeWidth(12) },
  }),
);
