import { View } from 'react-native';
import { screenWidth } from '../../../../common/platformValues';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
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
  /** Shows the options as a scrolling strip instead of four at a time. */
  isNewer: boolean;
};

/**
 * Returns the text of the bubble. Empty if no option is recommended, if nothing may be sold for the booking, or while
 * the experiment about the text loads.
 */
function useNudgeText(card: TripCardProps, recommended?: TripOptionId): string {
  const hasNewerTexts = useTripsSelector(getAncillaryNudgeMessagingBookingDetailsExperimentSelector);
  const isExperimentLoading = useTripsSelector(
    getAncillaryNudgeMessagingBookingDetailsExperimentLoaderSelector,
  );
  const nudge =
    card.purchasesAndRecommendationsAllowed && !isExperimentLoading && getNudge(recommended, card);
  return nudge ? getNudgeText(nudge, Boolean(hasNewerTexts)) : '';
}

/** Heights of the space below the options and of the bubble. Reserved while loading, so that the page does not move. */
const [ROOM, BUBBLE] = [13, 33];

/** Shows a placeholder until it is known which options there are and in which form they appear. */
export function TripOptionRow({ card, options, recommended, isNewer }: TripOptionRowProps) {
  const message = useNudgeText(card, recommended);
  const isRowStyleLoading = useTripsSelector(getTripOptionEnhancementExperimentLoaderSelector);
  const isHelpSectionLoading = useTripsSelector(getWhatCanWeHelpSectionExperimentLoaderSelector);
  if (card.boardingPassAvailabilityLoader || isRowStyleLoading || isHelpSectionLoading)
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
    // The tour highlights the row across the whole width of the card.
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
      rowProps={{ ...mark, onLayout: onActionsLayout }}
    />
  );
}
