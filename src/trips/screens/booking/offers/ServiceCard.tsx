/*
 * Chooses the card component for one offer by its type and translates the common props into the
 * names that this component expects. Add-ons go through an inner component, which reads an
 * experiment from the store and picks between two card versions. Hotel and car cards are fetched
 * from `bookingParts` at render time, and nothing is drawn if the matching part is absent or the
 * type is a different one.
 */
import { memo } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useRefresh } from '../../../../common/ui/mountedRoots';
import {
  getAddonsEnhancementExperimentLoaderSelector,
  getAddonsEnhancementExperimentSelector,
} from '../../../domain/state/tripsSelectors';
import type { ServiceType } from '../../../domain/vocabulary/bookingKinds';
import { useTripsSelector } from '../../../shell/store/hooks';
import { AncillaryCard } from '../../addOns/card/AncillaryCard';
import { AncillaryCardSkeleton } from '../../addOns/card/AncillaryCardSkeleton';
import type { AncillaryCardProps } from '../../addOns/card/ancillaryCardProps';
import { AncillaryCardV2 } from '../../addOns/card/NewerAncillaryCard';
import { bookingParts, type HotelCardProps } from '../bookingParts';

/** An add-on, a hotel or a car. Each card only reads the fields that it knows. */
export type Offer = { id?: number; cost?: number; [field: string]: unknown };

type OfferCardProps = Pick<
  AncillaryCardProps,
  | 'trip'
  | 'confirmationTrip'
  | 'showDisclaimer'
  | 'fullWidth'
  | 'purchased'
  | 'collapseEnabled'
  | 'opacity'
  | 'showPurchasedTick'
> & {
  type?: keyof typeof ServiceType;
  item: Offer;
  index: number;
  recommendationsLocation?: HotelCardProps['recommendationsLocation'];
  /** Height of the tallest card in the row. All cards of the row take it. */
  maxHeight?: number;
  /**
   * With `never[]` as parameters, handlers of different signatures can be assigned here. The price
   * is a cast wherever the handler is handed to a concrete card.
   */
  onPress?: (...values: never[]) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
};

/**
 * `type`, `index` and `recommendationsLocation` are taken out here so that they don't reach the
 * add-on cards with the spread.
 */
function AddOn({ type, item, index, recommendationsLocation, onPress, onLayout, ...card }: OfferCardProps) {
  const isExperimentLoading = useTripsSelector(getAddonsEnhancementExperimentLoaderSelector);
  const isNewer = useTripsSelector(getAddonsEnhancementExperimentSelector);
  // Until the experiment is known a skeleton stands in, so the traveller doesn't see one version
  // replaced by the other.
  if (isExperimentLoading) return <AncillaryCardSkeleton fullWidth={card.fullWidth} />;
  // `maxHeight` and `onLayout` go to the newer card only. With the older one no height is reported
  // back to the row.
  const { maxHeight, ...shared } = card;
  const cardProps = {
    ...shared,
    ancillary: item,
    onAddNow: onPress as AncillaryCardProps['onAddNow'],
    showAddButton: !card.purchased,
  };
  return isNewer ? (
    <AncillaryCardV2
      {...cardProps}
      fromServiceCardList
      showMoreDisabled
      onLayout={onLayout}
      maxHeight={maxHeight}
    />
  ) : (
    <AncillaryCard {...cardProps} />
  );
}

export const ServiceCard = memo(function ServiceCard({
  purchased = false,
  collapseEnabled = false,
  showPurchasedTick = false,
  ...props
}: OfferCardProps) {
  useRefresh();
  const { type, item, index, maxHeight, onLayout, onPress } = props;
  // The three flags were taken out of `props` to give them defaults, so they have to be added
  // again after the spread.
  if (type === 'ANCILLARY')
    return <AddOn {...props} {...{ purchased, collapseEnabled, showPurchasedTick }} />;
  // Gives `false` for other types and `undefined` if no hotel part is registered. Both fall
  // through to the car check, which then ends in `null` for a hotel.
  const HotelCard = type === 'HOTEL' && bookingParts.HotelCard?.();
  if (HotelCard)
    return (
      <HotelCard
        hotel={item}
        index={index}
        recommendationsLocation={props.recommendationsLocation}
        onPress={onPress as HotelCardProps['onPress']}
        onLayout={onLayout}
        maxHeight={maxHeight}
      />
    );
  const CarCard = type === 'CAR' && bookingParts.CarCard?.();
  if (!CarCard) return null;
  return (
    <CarCard
      car={item}
      carIndex={index}
      onPress={onPress as never}
      onLayout={onLayout}
      maxHeight={maxHeight}
    />
  );
});
