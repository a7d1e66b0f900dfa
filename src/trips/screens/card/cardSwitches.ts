import { getParsedData } from '../../../common/parsedData';

type CardSwitches = {
  EnableCompletedBookingCardEnhancement?: boolean;
  EnableCancelledBookingCardEnhancement?: boolean;
  EnableBookingCardCTAs?: boolean;
  EnabledAirportTaxiBookingCardEnhancement?: boolean;
  EnableHotelBookingCardEnhancement?: boolean;
  EnableCarBookingCardEnhancement?: boolean;
};

/** What a booking's card shows. Settings that cannot be read turn all of it off. */
export const cardSwitches = (): CardSwitches =>
  getParsedData<CardSwitches | null>(
    globalThis.torvikSetting?.ServiceModeConfigurationSettings?.BookingCardEnhancementConfigurations,
    {},
  ) ?? {};
