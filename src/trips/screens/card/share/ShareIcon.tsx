import { useEffect, useState } from 'react';
import { ignoreWhileRunning } from '../../../../common/async/ignoreWhileRunning';
import { rememberPerson } from '../../../../common/person';
import { logFailure } from '../../../../common/safeLog';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { Button } from '../../../../kit/controls/Button';
import { useKitColors } from '../../../../kit/theme/look';
import { alertDialog } from '../../../../platform/alertDialog';
import {
  getConfirmationPrintErrorSelector,
  getConfirmationPrintSelector,
} from '../../../domain/state/tripsSelectors';
import { callConfirmationPrint } from '../../../services/openBooking/openBookingCalls';
import { useTripsSelector } from '../../../shell/store/hooks';
import { createPDF } from '../../kit/createPDF';
import { ShareDrawing } from '../cardIcons';
import { createItineraryPDF } from './createItineraryPDF';

type ShareIconProps = {
  transactionId?: string | number;
  transactionGuid?: string;
  height?: number;
  width?: number;
  testID?: string;
};

/** Time before a failed request for the itinerary is repeated. Doubles after every further failure. */
const RETRY_MS = 15_000;

async function shareItinerary(html: string, transactionId = '' as string | number, guid?: string) {
  const fileName = `${transactionId || 'itinerary'}.pdf`;
  logEvent(EventNames.TRIP_CARD_SHARE_PRESS, { transactionId, guid });
  const isSamePerson = rememberPerson();
  try {
    const file = await createItineraryPDF(html);
    if (!isSamePerson()) return;
    const address = await createPDF(file, fileName);
    if (!address) throw new Error('The file could not be shared');
    logEvent(EventNames.TRIP_CARD_SHARE_SUCCESS, { transactionId, fileName, guid });
  } catch (error) {
    logFailure('Share failed!', error);
    if (isSamePerson()) alertDialog('', globalThis.iLn.SelfServeResources.DefaultFallbackDescription);
    const errorMsg = error instanceof Error ? error.message : String(error);
    logEvent(EventNames.TRIP_CARD_SHARE_FAILURE, { transactionId, errorMsg, guid }, { errorMsg });
  }
}

/** Button that shares the booking's itinerary as a PDF. Disabled until the itinerary has loaded. */
export function ShareIcon({
  transactionId,
  transactionGuid,
  height = 25.5,
  width = 17,
  testID = 'share-icon',
}: ShareIconProps) {
  const { Icon } = useKitColors();
  const [shareOnce] = useState(() => ignoreWhileRunning(shareItinerary));
  const html = useTripsSelector(getConfirmationPrintSelector);
  const hasFailed = Boolean(useTripsSelector(getConfirmationPrintErrorSelector));
  const [tries, setTries] = useState(0);
  const isLoaded = Boolean(html);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another booking, or a loaded itinerary, resets the attempts
  useEffect(() => setTries(0), [transactionGuid, isLoaded]);
  useEffect(() => {
    if (!hasFailed) return;
    const retryTimer = setTimeout(
      () => {
        setTries(tries + 1);
        callConfirmationPrint(transactionGuid);
      },
      RETRY_MS * 2 ** tries,
    );
    return () => clearTimeout(retryTimer);
  }, [hasFailed, tries, transactionGuid]);
  return (
    <Button
      type="CLEAR"
      haptics
      disabled={!html || hasFailed}
      onPress={() => html && void shareOnce(html, transactionId, transactionGuid)}
      accessibilityLabel={globalThis.iLn.SelfServeResources.ShareItinerary}
      testID={testID}
    >
      <ShareDrawing height={normalizeHeight(height)} width={normalizeWidth(width)} color={Icon.Share} />
    </Button>
  );
}
