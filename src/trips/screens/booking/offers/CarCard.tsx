import { Image, StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { PriceBlock } from '../../../../kit/text/PriceBlock';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import { getDollarAndCents } from '../../../domain/prices/priceDisplay';
import type { CarCardProps } from '../bookingParts';
import {
  type CarOffer,
  getCarImage,
  getCarRecommendationAttributes,
  getCarRecommendationFeatures,
} from './carDeal';
import { CardSkeleton, Feature, RecommendationCard, recommendationCardStyles } from './RecommendationCard';

const Picture = ({ address }: { address?: string }) => {
  const uri = getCarImage(address);
  return uri ? (
    <Image key={uri} source={{ uri }} resizeMode="contain" style={StyleSheet.absoluteFill} aria-hidden />
  ) : null;
};

export function CarCardV2({ car, carIndex, onPress, ...props }: CarCardProps) {
  const isCrowded = useIsCrowded();
  const looks = recommendationCardStyles(useKitColors());
  const deal = car as CarOffer | undefined;
  const { CarID, CarType, CompanyDetails, RateDetailsInRequestedCurrency } = deal ?? {};
  const price = RateDetailsInRequestedCurrency?.CarPrice;
  if (!deal || !CarID || !CarType || !CompanyDetails || !price)
    return <CardSkeleton testID="car-card-skeleton" />;

  const { PerDay, CarRecommendationCardButton } = globalThis.iLn.SelfServeResources;
  return (
    <RecommendationCard
      {...props}
      onPress={() => onPress?.(CarID, carIndex)}
      button={CarRecommendationCardButton}
      name={CarType.Name}
      testIDs={['car-card-touchable', 'car-card-root']}
      picture={
        <View style={styles.picture}>
          <Picture address={CarType.ImageURL} />
        </View>
      }
      footer={
        <>
          <View style={styles.logo}>
            <Picture address={CompanyDetails.Image} />
          </View>
          <PriceBlock
            price={getDollarAndCents(price.CarRateToDisplay)}
            note={PerDay}
            hasLargePoint
            testID="car-price"
          />
        </>
      }
    >
      <View style={styles.body}>
        <View>
          <ResponsiveText style={looks.text}>{CarType.TypeName}</ResponsiveText>
          <ResponsiveText style={looks.name} numberOfLines={isCrowded ? undefined : 2}>
            {CarType.Name}
          </ResponsiveText>
        </View>
        <View style={styles.attributes}>
          {getCarRecommendationAttributes(deal).map(({ id, text, IconComponent }) => (
            <View key={id} style={styles.attribute}>
              <IconComponent />
              <ResponsiveText style={looks.text}>{text}</ResponsiveText>
            </View>
          ))}
        </View>
        <View>
          {getCarRecommendationFeatures(deal).map(({ id, text }) => (
            <Feature key={id} text={text} />
          ))}
        </View>
      </View>
    </RecommendationCard>
  );
}

const styles = StyleSheet.create({
  picture: { height: normalizeHeight(85), marginTop: normalizeHeight(8) },
  logo: { width: normalizeWidth(60), height: normalizeHeight(25) },
  body: { marginTop: normalizeHeight(8), gap: normalizeHeight(8) },
  attributes: { flexDirection: 'row', flexWrap: 'wrap', gap: normalizeWidth(10) },
  attribute: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(4) },
});
