import { getParsedData } from '../../../common/storage/parsedData';

type CardSwitches = {
  EnableCompletedBookingCardEnhancement?: boolean;
  EnableCancelledBookingCardEnhancement?: boolean;
  EnableBookingCardCTAs?: boolean;
  EnabledAirportTaxiBookingCardEnhancement?: boolean;
  EnableHotelBookingCardEnhancement?: boolean;
  EnableCarBookingCardEnhancement?: boolean;
};

/** Returns the settings for what a booking's card shows. If they cannot be parsed, everything is switched off. */
export const cardSwitches = (): CardSwitches =>
  getParsedData<CardSwitches | null>(
    globalThis.torvikSetting?.ServiceModeConfigurationSettings?.BookingCardEnhancementConfigurations,
    {},
  ) ?? {};
