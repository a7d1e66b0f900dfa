import { StyleSheet } from 'react-native';
import { normalizeHeight } from '../../../common/normalize';
import { Fallback } from '../../../kit/pictures/Fallback';
import { getCurrencyRatiosLoaderSelector } from '../../domain/state/tripsSelectors';
import { getCurrencyRatiosFromAirSettingAPI } from '../../services/openBooking/openBookingCalls';
import { useTripsSelector } from '../../shell/store/hooks';

/** Why nobody can pay yet: a price is still awaited, or it could not be loaded. */
export type UnknownPrice = { isLoading: boolean; onReload?: () => void; text?: string };

/** Of a booking that is charged in a local currency the sum is known with its rate. */
export function useUnknownRate(isKnown: boolean): UnknownPrice | undefined {
  const isLoading = Boolean(useTripsSelector(getCurrencyRatiosLoaderSelector));
  return isKnown
    ? undefined
    : {
        isLoading,
        onReload: getCurrencyRatiosFromAirSettingAPI,
        text: globalThis.iLn.SelfServeResources.RateMissingText,
      };
}

/** Stands in the place of the payment while there is no sum to pay. */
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
