/*
 * Draws a whole section of offers: header, a row of cards and a footer. Before that, the section
 * decides whether something else takes its place: a fallback card with a reload action after a
 * failure, or the single insurance card. In the row, add-on cards report their heights, the
 * largest is kept in state, and it is passed back to the cards as their common height. While
 * loading, failures are ignored, header texts are left out and placeholders fill the row.
 */
import { type ComponentType, memo, type Ref, useRef, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { Button } from '../../../../kit/controls/Button';
import { Touchable } from '../../../../kit/controls/Touchable';
import { FallbackCard } from '../../../../kit/pictures/FallbackCard';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { checkIfConfirmationFailed } from '../../../domain/booking/statusFlags';
import { getTransactionGuidFromTrip } from '../../../domain/booking/transactionGuid';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import type { TripListItem } from '../../../domain/records/tripListItem';
import type { ServiceType } from '../../../domain/vocabulary/bookingKinds';
import type { HotelAnswer } from '../../../services/hotels/hotelActions';
import { checkIfHotelFailed } from '../../../services/hotels/hotelOffers';
import { useTripsSelector } from '../../../shell/store/hooks';
import { AncillaryCardSkeleton } from '../../addOns/card/AncillaryCardSkeleton';
import { Card } from '../../card/Card';
import { Disclaimer } from '../../kit/Disclaimer';
import type { ShowSnackbar } from '../../kit/snackbar/withSnackbarWrapper';
import { NextIcon } from '../../kit/tripIcons';
import { bookingParts, type HotelCardProps } from '../bookingParts';
import { Pin } from './Pin';
import { SeeMoreCard } from './SeeMoreCard';
import { type Offer, ServiceCard } from './ServiceCard';
import { SingleInsuranceCard } from './SingleInsuranceCard';

type ServiceCardListProps = {
  type?: keyof typeof ServiceType;
  trip?: TripListItem;
  /**
   * Matters only to the single insurance card, as do `showSnackbar` and `insurancePurchased`.
   */
  flowType?: number;
  confirmationTrip?: MaybeTrip;
  list?: readonly Offer[];
  /** The complete response with the hotels. */
  data?: HotelAnswer;
  pin?: string;
  title?: string;
  description?: string;
  /** Text of the button below the offers, which opens all of them. */
  footer?: string;
  toCity?: string;
  recommendationsLocation?: HotelCardProps['recommendationsLocation'];
  showMoreCardEnabled?: boolean;
  newFooterEnabled?: boolean;
  enhancedCardEnabled?: boolean;
  HeaderComponent?: ComponentType;
  onCardPress?: (...values: never[]) => void;
  /**
   * Called by the card at the end of the row. The footer calls `onPress` instead.
   */
  onSeeMorePress?: () => void;
  onPress?: () => void;
  onReloadConfirmation?: () => void;
  onReloadHotel?: () => void;
  onReloadCar?: () => void;
  loader?: boolean;
  /**
   * Read for hotels and cars, where it is also the text on the fallback card. A failure of add-ons
   * is taken from the store.
   */
  error?: string | null;
  hasSmallFooterCTA?: boolean;
  showDisclaimer?: boolean;
  showSnackbar?: ShowSnackbar;
  /** Shows a single card for insurance instead of the list. Set for hotel and car bookings. */
  showSingleInsuranceCard?: boolean;
  insurancePurchased?: boolean;
  headerRef?: Ref<View>;
  onHeaderLayout?: (event: LayoutChangeEvent) => void;
  testID?: string;
};

/**
 * Three entries, so that three skeletons show while loading, whatever the list holds by then.
 */
const placeholders: readonly Offer[] = [{ id: 1 }, { id: 2 }, { id: 3 }];
/**
 * Accepts three spellings of the id and falls back to the position: `{ ID: 5 }` gives "5", and an
 * offer without an id at position 2 gives "2". Since `??` skips only null and undefined, an id of
 * 0 is kept.
 */
const keyOf = ({ id, ID, Id }: Offer, index: number) => String(id ?? ID ?? Id ?? index);

/**
 * Returns the fallback card for the section's type, or `undefined` if the section can be drawn.
 * The caller must not ask while loading, because an old error may still be present then.
 */
function fallbackOf({ type, data, error, ...props }: ServiceCardListProps, hasConfirmationFailed: boolean) {
  // An empty or null description becomes `undefined`, so the prop counts as not given. The reload
  // is wrapped so that a press without a handler does nothing.
  const card = (kind: string, description?: string | null, reload?: () => void) => (
    <FallbackCard
      description={description || undefined}
      onPress={() => reload?.()}
      testID={`${kind}-fallback-card-root`}
    />
  );
  if (type === 'ANCILLARY' && hasConfirmationFailed)
    return card(
      'ancillary',
      globalThis.iLn.SelfServeResources.FallbackForAncillaryFailure,
      props.onReloadConfirmation,
    );
  // The hotel check looks at the response as well as the error, so this card can appear without an
  // error text.
  if (type === 'HOTEL' && checkIfHotelFailed(data, error)) return card('hotel', error, props.onReloadHotel);
  return type === 'CAR' && error ? card('car', error, props.onReloadCar) : undefined;
}

/**
 * The offers side by side, all as high as the highest one. Hotels and cars fill the row by themselves, add-ons have to
 * be measured. A single add-on takes the full width.
 */
function Offers({ list = [], loader = false, ...props }: ServiceCardListProps) {
  const styles = serviceCardListStyles(useKitColors());
  // Heights by position, kept in a ref because storing one must not cause a render by itself. Only
  // a new maximum does, through the state below.
  const heights = useRef<number[]>([]).current;
  const [maxHeight, setMaxHeight] = useState(0);
  // Hotels and cars share one skeleton, which may be absent. The placeholders are then empty
  // views.
  const Skeleton = props.type === 'ANCILLARY' ? AncillaryCardSkeleton : bookingParts.CardSkeleton?.();
  const shared = {
    type: props.type,
    trip: props.trip,
    confirmationTrip: props.confirmationTrip,
    onPress: props.onCardPress,
    showDisclaimer: props.showDisclaimer,
    recommendationsLocation: props.recommendationsLocation,
  };
  // A lone offer has no neighbours to match, so it gets neither a common height nor a layout
  // handler, and no card for more offers follows it. While loading, the row of placeholders is
  // used even for one offer.
  if (list.length === 1 && !loader)
    return (
      <View style={styles.single}>
        <ServiceCard {...shared} item={list[0]!} index={0} fullWidth />
      </View>
    );

  // The common height only grows: reports of 180, 210 and 190 set it to 180, then 210, and leave
  // it there. Cards stretched to 210 report 210 again, which isn't higher, so measuring comes to
  // rest.
  const handleItemLayout = (index: number, height: number) => {
    heights[index] = height;
    // Cards may report out of order and leave holes in the array, which would turn the maximum
    // into NaN if they were spread. The filter removes them along with zeros. If nothing remains,
    // the result is -Infinity and the state stays as it is.
    const highest = Math.max(...heights.filter(Boolean));
    if (highest > maxHeight) setMaxHeight(highest);
  };
  // A height of 0 means that nothing has been measured, so it is passed on as `undefined` and the
  // cards keep their natural height. The last card stays in the row even when switched off, since
  // it then supplies the space at the end.
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {(loader ? placeholders : list).map((item, index) => (
        <View key={keyOf(item, index)} style={index > 0 && styles.next}>
          {loader ? (
            Skeleton && <Skeleton />
          ) : (
            <ServiceCard
              {...shared}
              item={item}
              index={index}
              maxHeight={maxHeight || undefined}
              onLayout={
                props.type === 'ANCILLARY'
                  ? ({ nativeEvent }) => handleItemLayout(index, nativeEvent.layout.height)
                  : undefined
              }
            />
          )}
        </View>
      ))}
      <SeeMoreCard
        location={props.toCity}
        maxHeight={maxHeight || undefined}
        onPress={props.onSeeMorePress}
        showSeeMoreCard={!loader && list.length > 0 && Boolean(props.showMoreCardEnabled)}
      />
    </ScrollView>
  );
}

/**
 * Draws the button below the offers in one of two looks, both with the same handler and test id.
 */
function Foot({ footer, onPress, testID, ...props }: ServiceCardListProps) {
  const styles = serviceCardListStyles(useKitColors());
  // Without a text, or while loading, only a strip of space remains to close the section.
  if (!footer || props.loader) return <View style={styles.noFoot} />;
  if (props.newFooterEnabled)
    return (
      <View style={styles.foot}>
        <Button type="OUTLINE" block haptics onPress={onPress} testID={testID}>
          {footer}
        </Button>
      </View>
    );
  return (
    <Touchable haptics onPress={onPress} testID={testID}>
      <Card.Foot style={[styles.footRow, props.hasSmallFooterCTA && styles.lowFoot]}>
        <ResponsiveText style={styles.footText}>{footer}</ResponsiveText>
        <NextIcon />
      </Card.Foot>
    </Touchable>
  );
}

/** Section with offers of one kind: add-ons, hotels or cars. */
export const ServiceCardList = memo(function ServiceCardList(props: ServiceCardListProps) {
  const styles = serviceCardListStyles(useKitColors());
  const { list = [], loader = false, type, title, description, pin, HeaderComponent } = props;
  const hasConfirmationFailed = useTripsSelector(checkIfConfirmationFailed);
  // Skipped while loading, so a reload shows placeholders at once instead of the failure that it
  // is meant to clear.
  const fallback = loader ? undefined : fallbackOf(props, hasConfirmationFailed);
  if (fallback) return fallback;
  // Replaces the complete section, including header and footer. It comes after the fallback, so a
  // failed confirmation of an add-on section wins over the insurance card.
  if (props.showSingleInsuranceCard) return <SingleInsuranceCard {...props} list={list} loader={loader} />;
  // `collapsable={false}` keeps the header's native view on Android, where a view used only for
  // layout may be removed and `headerRef` could then not be measured. The description also needs
  // at least one offer, while title and pin show for an empty list too.
  return (
    <Card style={styles.card}>
      <View ref={props.headerRef} onLayout={props.onHeaderLayout} collapsable={false}>
        <Card.Head style={[styles.head, props.enhancedCardEnabled && styles.flatHead]}>
          {!loader && (
            <>
              {Boolean(pin) && <Pin text={pin ?? ''} type="SUCCESS" />}
              {Boolean(title) && (
                <ResponsiveText style={styles.title} accessibilityRole="header">
                  {title}
                </ResponsiveText>
              )}
              {Boolean(description) && list.length > 0 && (
                <ResponsiveText style={styles.description}>{description}</ResponsiveText>
              )}
              {HeaderComponent && <HeaderComponent />}
            </>
          )}
        </Card.Head>
      </View>
      <Card.Content>
        <Offers {...props} />
      </Card.Content>
      {!props.enhancedCardEnabled && <View style={styles.gap} />}
      <Foot {...props} testID={props.testID ?? 'service-list-touchable'} />
      {props.showDisclaimer && !loader && type === 'CAR' && (
        <View style={styles.disclaimer}>
          <Disclaimer
            disclaimer={globalThis.iLn.SelfServeResources.CarRentalDisclaimer}
            guid={getTransactionGuidFromTrip(props.trip)}
          />
        </View>
      )}
    </Card>
  );
});

/**
 * Shared by the section, its row and its footer. The footer row is at least 44 high even where the
 * scaled 52 comes out lower. `lowFoot` and `flatHead` override values of the style before them, so
 * they must stay second in their arrays.
 */
export const serviceCardListStyles = kitThemed((colors) =>
  StyleSheet.create({
    card: { backgroundColor: colors.Light, borderRadius: 8, overflow: 'hidden' },
    head: {
      gap: normalizeHeight(4),
      paddingHorizontal: normalizeWidth(18),
      paddingTop: normalizeHeight(14),
      paddingBottom: normalizeHeight(10),
    },
    flatHead: { paddingBottom: 0, marginBottom: normalizeHeight(10) },
    title: { fontSize: 16, lineHeight: 22, fontWeight: '700', color: colors.Text.Primary },
    description: { fontSize: 13, lineHeight: 18, color: colors.Text.Secondary },
    single: { paddingHorizontal: normalizeWidth(18) },
    row: { paddingLeft: normalizeWidth(18) },
    next: { marginLeft: normalizeWidth(12) },
    gap: { height: normalizeHeight(5) },
    noFoot: { height: normalizeHeight(15) },
    foot: { padding: normalizeWidth(18), paddingTop: normalizeHeight(14) },
    footRow: {
      minHeight: Math.max(44, normalizeHeight(52)),
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: normalizeWidth(18),
    },
    lowFoot: { minHeight: 44 },
    footText: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: '600', color: colors.Primary },
    disclaimer: { paddingHorizontal: normalizeWidth(18), paddingBottom: normalizeHeight(14) },
  }),
);
