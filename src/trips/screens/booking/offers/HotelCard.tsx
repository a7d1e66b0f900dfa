import { Image, StyleSheet, View } from 'react-native';
import { writeDecimal } from '../../../../common/money/prices';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { formatUrl } from '../../../../kit/addresses/pictureAddresses';
import { PriceBlock } from '../../../../kit/text/PriceBlock';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { getDollarPrice } from '../../../domain/prices/priceDisplay';
import { getConfirmationSelector } from '../../../domain/state/tripsSelectors';
import type { HotelParams } from '../../../services/hotels/hotelActions';
import { calculateDistanceByLatLong } from '../../../services/hotels/hotelDistance';
import { getHotelParamsSelector } from '../../../services/hotels/hotelSelectors';
import {
  getLocality,
  getRefundableDetail,
  getReviewRatingDescription,
  getStars,
} from '../../../services/hotels/hotelTexts';
import { useTripsSelector } from '../../../shell/store/hooks';
import type { HotelCardProps } from '../bookingParts';
import { CardSkeleton, Feature, RecommendationCard, recommendationCardStyles } from './RecommendationCard';

type HotelProperty = {
  vqHotelId?: string | number;
  engineId?: string | number;
  hotelPropertyCode?: string;
  hotelName?: string;
  mainImageURL?: string;
  /** Such as "4.5". */
  rating?: string;
  /** From 0 to 10. */
  taReviewRating?: number;
  taNoOfReviews?: number;
  additionalInfo?: { knownCommonName?: string }[];
  address1?: string;
  latitude?: number | string;
  longitude?: number | string;
};
type HotelRoom = { totalFare?: number; refundableType?: number };

const isRestricted = (code: unknown) => Number(code) === 1 || Number(code) === 3;

/** Distance of the hotel from the airport, with its address if enabled. Only the address if the distance is unknown. */
function Place({ property, airport }: { property: HotelProperty; airport?: string }) {
  const isCrowded = useIsCrowded();
  const styles = recommendationCardStyles(useKitColors());
  const { latitude, longitude } =
    (useTripsSelector(getHotelParamsSelector) as HotelParams | undefined)?.locationSearchCriteria ?? {};
  const distance = calculateDistanceByLatLong(
    Number(latitude),
    Number(longitude),
    Number(property.latitude),
    Number(property.longitude),
  );
  const locality = getLocality(property.address1);
  if (distance === undefined || !airport)
    return locality ? (
      <ResponsiveText style={styles.text} numberOfLines={isCrowded ? undefined : 2}>
        {locality}
      </ResponsiveText>
    ) : null;
  const withAddress = globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableHotelAddress;
  const from = globalThis.iLn.SelfServeResources.MiFromTheAirport.replace('{{airport}}', () => airport);
  return (
    <ResponsiveText style={styles.text} numberOfLines={isCrowded ? undefined : 2}>
      <ResponsiveText style={styles.strong}>{writeDecimal(distance)}</ResponsiveText>
      {` ${from}${withAddress && locality ? ` | ${locality}` : ''}`}
    </ResponsiveText>
  );
}

function Reviews({ taReviewRating: score, taNoOfReviews: count }: HotelProperty) {
  const colors = useKitColors();
  const looks = recommendationCardStyles(colors);
  const styles = hotelCardStyles(colors);
  if (!score) return <View />;
  return (
    <View style={styles.reviews}>
      <ResponsiveText style={styles.score}>{writeDecimal(score)}</ResponsiveText>
      <View style={styles.words}>
        <ResponsiveText style={[looks.text, looks.strong]}>
          {getReviewRatingDescription(Number(score))}
        </ResponsiveText>
        {Boolean(count) && (
          <ResponsiveText style={looks.text}>
            {`(${globalThis.iLn.SelfServeResources.HotelReviews.replace('{{reviews}}', String(count))})`}
          </ResponsiveText>
        )}
      </View>
    </View>
  );
}

export function HotelCardV3({ hotel, index, recommendationsLocation, onPress, ...props }: HotelCardProps) {
  const isCrowded = useIsCrowded();
  const colors = useKitColors();
  const looks = recommendationCardStyles(colors);
  const styles = hotelCardStyles(colors);
  const nights = useTripsSelector(getHotelParamsSelector)?.nights;
  const trip = useTripsSelector(getConfirmationSelector);
  const property = hotel?.propertyInfo as HotelProperty | undefined;
  const room = hotel?.room as HotelRoom | undefined;
  if (!property || !room) return <CardSkeleton testID="hotel-card-skeleton-v3" />;

  const texts = globalThis.iLn.SelfServeResources;
  const stars = getStars(property.rating);
  return (
    <RecommendationCard
      {...props}
      onPress={() => onPress?.(property.engineId, property.vqHotelId, property.hotelPropertyCode, index)}
      button={texts.HotelRecommendationCardButton}
      name={property.hotelName}
      testIDs={['hotel-card-touchable-v3', 'hotel-card-root-v3']}
      picture={
        <View style={styles.picture}>
          {Boolean(property.mainImageURL) && (
            <Image
              key={property.mainImageURL}
              source={{ uri: formatUrl(property.mainImageURL) }}
              alt={property.hotelName}
              resizeMode="cover"
              style={StyleSheet.absoluteFill}
            />
          )}
          {Boolean(stars) && (
            <View style={styles.badge}>
              <ResponsiveText style={styles.badgeText}>
                {texts.HotelStars.replace('{{stars}}', stars)}
              </ResponsiveText>
            </View>
          )}
        </View>
      }
      footer={
        <>
          <Reviews {...property} />
          <PriceBlock
            // The price is in US dollars, because the request for hotels names no site and no currency.
            price={getDollarPrice((room.totalFare ?? 0) / (nights || 1), trip)}
            note={texts.HotelPerNight}
            testID="hotel-price"
          />
        </>
      }
    >
      <ResponsiveText style={[looks.name, styles.name]} numberOfLines={isCrowded ? undefined : 2}>
        {property.hotelName}
      </ResponsiveText>
      <Place property={property} airport={recommendationsLocation?.airportCityCode} />
      <View style={styles.features}>
        <Feature
          text={getRefundableDetail(Number(room.refundableType), texts)}
          isLimited={isRestricted(room.refundableType)}
        />
        {property.additionalInfo?.map(({ knownCommonName }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the service may send the same feature twice
          <Feature key={`${knownCommonName}-${place}`} text={knownCommonName} />
        ))}
      </View>
    </RecommendationCard>
  );
}

const hotelCardStyles = kitThemed((colors) =>
  StyleSheet.create({
    picture: { height: normalizeHeight(140), overflow: 'hidden', backgroundColor: colors.Gray2 },
    badge: {
      position: 'absolute',
      top: normalizeHeight(8),
      left: normalizeWidth(8),
      paddingHorizontal: normalizeWidth(8),
      paddingVertical: normalizeHeight(3),
      borderRadius: 4,
      backgroundColor: 'rgba(0, 0, 0, 0.75)',
    },
    badgeText: { fontSize: 12, lineHeight: 16, fontWeight: '600', color: '#FFFFFF' },
    name: { marginTop: normalizeHeight(12) },
    features: { marginTop: normalizeHeight(2) },
    reviews: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(6) },
    words: { flexShrink: 1 },
    score: {
      flexShrink: 0,
      paddingHorizontal: normalizeWidth(6),
      paddingVertical: normalizeHeight(4),
      borderRadius: 4,
      overflow: 'hidden',
      fontSize: 13,
      lineHeight: 17,
      fontWeight: '700',
      color: '#FFFFFF',
      backgroundColor: colors.Button.Secondary,
    },
  }),
);
