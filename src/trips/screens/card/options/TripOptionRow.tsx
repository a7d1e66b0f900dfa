import { View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/normalize';
import { screenWidth } from '../../../../common/platformValues';
import {
  getAncillaryNudgeMessagingBookingDetailsExperimentLoaderSelector,
  getAncillaryNudgeMessagingBookingDetailsExperimentSelector,
  getTripOptionEnhancementExperimentLoaderSelector,
  getWhatCanWeHelpSectionExperimentLoaderSelector,
} from '../../../domain/state/tripsSelectors';
import type { TripOptionId } from '../../../domain/vocabulary/tripOptions';
import { useTripsSelector } from '../../../shell/store/hooks';
import { markProps } from '../cardMarks';
import type { TripCardProps } from '../tripCardProps';
import { getNudge, getNudgeText } from './nudges';
import { TripCardActions } from './TripCardActions';
import { TripCardActionsSkeleton } from './TripCardActionsSkeleton';
import type { TripOptionEntry } from './TripOption';
import { TripCardActionsV2 } from './TripOptionStrip';

type TripOptionRowProps = {
  card: TripCardProps;
  options: readonly TripOptionEntry[];
  recommended?: TripOptionId;
  /** As a strip to scroll instead of four at a time. */
  isNewer: boolean;
};

/** The bubble's words, while the booking may be added to and the experiment about them has answered. */
function useNudgeText(card: TripCardProps, recommended?: TripOptionId): string {
  const hasNewerTexts = useTripsSelector(getAncillaryNudgeMessagingBookingDetailsExperimentSelector);
  const isAsked = useTripsSelector(getAncillaryNudgeMessagingBookingDetailsExperimentLoaderSelector);
  const nudge = card.purchasesAndRecommendationsAllowed && !isAsked && getNudge(recommended, card);
  return nudge ? getNudgeText(nudge, Boolean(hasNewerTexts)) : '';
}

/** What stands below the options, and mostly a recommendation: the page does not move when they come. */
const [ROOM, BUBBLE] = [13, 33];

/** What the card's flight leads to, once it is known in which form. */
export function TripOptionRow({ card, options, recommended, isNewer }: TripOptionRowProps) {
  const message = useNudgeText(card, recommended);
  const isFormAsked = useTripsSelector(getTripOptionEnhancementExperimentLoaderSelector);
  const isHelpAsked = useTripsSelector(getWhatCanWeHelpSectionExperimentLoaderSelector);
  if (card.boardingPassAvailabilityLoader || isFormAsked || isHelpAsked)
    return (
      <View
        style={{
          minHeight: normalizeHeight(75),
          justifyContent: 'center',
          marginBottom: normalizeHeight(card.purchasesAndRecommendationsAllowed ? ROOM + BUBBLE : ROOM),
        }}
      >
        <TripCardActionsSkeleton />
      </View>
    );

  const { coachMarkDefaultValues } = card;
  const { onLayout, ...mark } = markProps(card, 'TRIP_CARD_ACTIONS');
  const onActionsLayout = () => {
    // The tour frames the row from edge to edge of the card.
    if (coachMarkDefaultValues)
      coachMarkDefaultValues.TRIP_CARD_ACTIONS = {
        addTop: -normalizeHeight(isNewer ? 8 : 4),
        left: normalizeHeight(16),
        width: screenWidth - normalizeWidth(32),
      };
    onLayout();
  };
  const Row = isNewer ? TripCardActionsV2 : TripCardActions;
  return (
    <Row
      options={options}
      recommendedIndex={options.findIndex(({ id }) => id === recommended)}
      message={message}
      mark={{ ...mark, onLayout: onActionsLayout }}
    />
  );
}
