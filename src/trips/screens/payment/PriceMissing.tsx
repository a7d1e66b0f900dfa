import { StyleSheet } from 'react-native';
import { normalizeHeight } from '../../../common/ui/normalize';
import { Fallback } from '../../../kit/pictures/Fallback';
import { getCurrencyRatiosLoaderSelector } from '../../domain/state/tripsSelectors';
import { getCurrencyRatiosFromAirSettingAPI } from '../../services/openBooking/openBookingCalls';
import { useTripsSelector } from '../../shell/store/hooks';

/** Why the traveller cannot pay yet: a price is still loading, or it could not be loaded. */
export type UnknownPrice = { isLoading: boolean; onReload?: () => void; text?: string };

/** Returns why the total is unknown, if the booking is charged in a local currency whose exchange rate is missing. */
export function useUnknownRate(isRateKnown: boolean): UnknownPrice | undefined {
  const isLoading = Boolean(useTripsSelector(getCurrencyRatiosLoaderSelector));
  return isRateKnown
    ? undefined
    : {
        isLoading,
        onReload: getCurrencyRatiosFromAirSettingAPI,
        text: globalThis.iLn.SelfServeResources.RateMissingText,
      };
}

/** Shown instead of the payment while the total is unknown. */
export function PriceMissing({ onReload, text }: UnknownPrice) {
  const texts = globalThis.iLn.SelfServeResources;
  return (
    <Fallback
      isAlert
      header={texts.PricesMissingTitle}
      text={text ?? texts.PricesMissingText}
      showButton={Boolean(onReload)}
      buttonText={texts.DefaultFallbackReload}
      onPress={onReload}
      style={styles.card}
      testID="price-missing"
    />
  );
}

const styles = StyleSheet.create({ card: { marginTop: normalizeHeight(16) } });
