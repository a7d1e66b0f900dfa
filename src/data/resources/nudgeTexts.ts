type Kind =
  | 'Seat'
  | 'Baggage'
  | 'BlueRibbonBag'
  | 'Insurance'
  | 'InsuranceUpgrade'
  | 'TravelAssistClassic'
  | 'AutomatedCheckIn';

/** What the home screen says to recommend each kind of extra, as the JSON text that the remote texts hold too. */
export const nudgeTexts = (
  texts: Record<Kind, [nudgeHeader: string, nudgeMessage: string, nudgeButtonText: string]>,
): string =>
  JSON.stringify(
    Object.entries(texts).map(([serviceType, [nudgeHeader, nudgeMessage, nudgeButtonText]]) => ({
      serviceType,
      nudgeHeader,
      nudgeMessage,
      nudgeButtonText,
    })),
  );
