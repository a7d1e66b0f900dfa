type Kind =
  | 'Seat'
  | 'Baggage'
  | 'BlueRibbonBag'
  | 'Insurance'
  | 'InsuranceUpgrade'
  | 'TravelAssistClassic'
  | 'AutomatedCheckIn';

/** Returns the home screen's recommendations of extras as JSON, which is the format of the remote texts. */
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
