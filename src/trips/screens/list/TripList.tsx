import { useCallback, useEffect, useMemo, useState } from 'react';
import { ActivityIndicator, SectionList, StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { FallbackCard } from '../../../kit/pictures/FallbackCard';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { RefreshControl } from '../../../platform/RefreshControl';
import { getPortalIdFromBooking } from '../../domain/booking/bookingPortal';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import { allowedFlowType } from '../../domain/booking/tripLists';
import type { TripListItem } from '../../domain/records/tripListItem';
import { TripType } from '../../domain/vocabulary/bookingKinds';
import { useTripsSelector } from '../../shell/store/hooks';
import { getUserSelector } from '../../shell/user/userSelectors';
import type { OpenBooking } from './card/cardActions';
import type { ListType } from './card/cardState';
import { TripListCardV2, TripListCardV3 } from './card/TripListCard';
import { ListFailure } from './ListFailure';
import { isOtherRegion, regionOf, showsOtherPortals } from './regions';
import { createScrollRestorer, MeasuredRow, ScrollRestorerContext } from './scrollRestorer';

declare global {
  /** Whether the lists contain an upcoming trip. Read by the host. */
  var upcomingBookingsPresent: boolean | undefined;
}

type TripListProps = {
  list?: readonly TripListItem[];
  type: ListType;
  loader?: boolean;
  refreshing?: boolean;
  paginating?: boolean;
  error?: unknown;
  /** The last request was for a further page, not for a reload of the list. */
  isLaterPage?: boolean;
  /** Shown instead of an empty list. */
  fallbackText?: string;
  failureText?: string;
  airportTaxiEnabled?: boolean;
  onReload?: () => void;
  onRefresh?: () => void;
  onFetchNextPage?: () => void;
  onViewBooking?: OpenBooking;
  testID?: string;
};

/**
 * Section of the list. Trips booked on the agency's sites in other countries share one section, and its title names the
 * `region` of the first trip. Other trips have no `region`.
 */
type Section = { region?: string; data: readonly TripListItem[] };

const none: readonly TripListItem[] = [];
const texts = () => globalThis.iLn.SelfServeResources;

const Loader = ({ size }: { size: 'small' | 'large' }) => (
  <ActivityIndicator
    size={size}
    color={useKitColors().Primary}
    accessibilityLabel={texts().Loading}
    testID="loader"
  />
);

function RegionTitle({ region = '' }: Section) {
  const styles = sheet(useKitColors());
  const { CrossPortalListingTitleV2, CrossPortalListingDescription } = texts();
  return (
    <View style={styles.region}>
      <ResponsiveText style={styles.regionTitle} accessibilityRole="header">
        {CrossPortalListingTitleV2.replace('{{region}}', () => region)}
      </ResponsiveText>
      <ResponsiveText style={styles.regionText}>{CrossPortalListingDescription}</ResponsiveText>
    </View>
  );
}

/**
 * Returns what to show instead of the trips, if anything. Trips that are already loaded stay visible after a failure.
 */
function renderPlaceholder(
  { loader, refreshing, error, ...props }: TripListProps,
  isSignedIn: boolean,
  hasTrips: boolean,
) {
  if (!isSignedIn) return <Notice text={props.fallbackText} />;
  if (hasTrips) return undefined;
  if (loader && !refreshing) return <Loader size="large" />;
  if (!error) return undefined;
  return <FallbackCard loader={loader} description={props.failureText} onPress={props.onReload} />;
}

function Notice({ text }: { text?: string }) {
  const styles = sheet(useKitColors());
  return <ResponsiveText style={styles.notice}>{text}</ResponsiveText>;
}

function SectionedTrips({ sections, ...props }: TripListProps & { sections: readonly Section[] }) {
  const colors = useKitColors();
  const styles = sheet(colors);
  const isSignedIn = Boolean(useTripsSelector(getUserSelector));
  const {
    type,
    airportTaxiEnabled,
    onViewBooking,
    refreshing = false,
    testID = 'trip-list-flatlist',
  } = props;
  const Card = globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableTripsListingEnhancementV2
    ? TripListCardV3
    : TripListCardV2;
  const [scrollRestorer] = useState(createScrollRestorer);
  const openTrip = useCallback<OpenBooking>(
    (guid, payload) => {
      scrollRestorer.keep(guid);
      onViewBooking?.(guid, payload);
    },
    [scrollRestorer, onViewBooking],
  );

  const renderItem = useCallback(
    ({ item }: { item: TripListItem }) => (
      <View style={allowedFlowType(item.FlowType, airportTaxiEnabled) ? styles.gap : undefined}>
        <Card trip={item} type={type} airportTaxiEnabled={airportTaxiEnabled} onViewBooking={openTrip} />
      </View>
    ),
    [Card, type, airportTaxiEnabled, openTrip, styles],
  );

  // A reloaded list contains only its first page, but the trip to scroll back to may be further down.
  const count = sections.reduce((sum, { data }) => sum + data.length, 0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once for each loaded page
  useEffect(() => {
    if (count && count < scrollRestorer.rows()) props.onFetchNextPage?.();
  }, [count]);

  const placeholder = renderPlaceholder(props, isSignedIn, count > 0);
  if (placeholder) return <View style={styles.middle}>{placeholder}</View>;
  const failure = props.error ? (
    <ListFailure isOfLaterPage={props.isLaterPage} onRetry={props.onReload} />
  ) : null;
  return (
    <ScrollRestorerContext value={scrollRestorer}>
      <SectionList<TripListItem, Section>
        ref={scrollRestorer.ref}
        CellRendererComponent={MeasuredRow}
        onScroll={scrollRestorer.onScroll}
        sections={sections}
        keyExtractor={getTransactionGuidFromTrip}
        renderItem={renderItem}
        renderSectionHeader={({ section }) =>
          section.region === undefined ? null : <RegionTitle {...section} />
        }
        stickySectionHeadersEnabled={false}
        ListEmptyComponent={<Notice text={refreshing ? texts().FetchingLatestTrips : props.fallbackText} />}
        // A failure appears where the traveller is looking: at the top after a refresh, at the end after loading more.
        ListHeaderComponent={props.isLaterPage ? null : failure}
        ListFooterComponent={
          <View style={styles.foot}>
            {props.paginating && <Loader size="small" />}
            {props.isLaterPage && failure}
          </View>
        }
        // Cards are expensive to render, so render a few at a time, and no more than a flick can reach. The header and
        // footer of a section count as rows.
        initialNumToRender={Math.max(7, scrollRestorer.rows() + 2 * sections.length)}
        maxToRenderPerBatch={2}
        windowSize={7}
        onEndReachedThreshold={1}
        onEndReached={refreshing ? undefined : props.onFetchNextPage}
        refreshControl={
          <RefreshControl
            refreshing={refreshing}
            onRefresh={() => {
              scrollRestorer.letGo();
              props.onRefresh?.();
            }}
            title={texts().Refreshing}
            titleColor={colors.Primary}
            tintColor={colors.Primary}
            colors={[colors.Primary]}
            progressViewOffset={-normalizeHeight(10)}
          />
        }
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.content}
        testID={testID}
      />
    </ScrollRestorerContext>
  );
}

export function TripList({ list = none, ...props }: TripListProps) {
  const sections = useMemo(() => (list.length ? [{ data: list }] : []), [list]);
  return <SectionedTrips {...props} sections={sections} />;
}

/**
 * Like `TripList`, but upcoming trips from the agency's sites in other countries are in a separate section with a
 * title.
 */
export function TripListV2({ list = none, ...props }: TripListProps) {
  const isUpcoming = props.type === TripType.UPCOMING;
  const sections = useMemo(() => {
    const isSplit = isUpcoming && showsOtherPortals();
    const isOther = (trip: TripListItem) => isSplit && isOtherRegion(getPortalIdFromBooking(trip));
    const others = list.filter(isOther);
    const region = regionOf(getPortalIdFromBooking(others[0]));
    return [{ data: list.filter((trip) => !isOther(trip)) }, { region, data: others }].filter(
      ({ data }) => data.length,
    );
  }, [list, isUpcoming]);

  // The other lists are mounted as well and must not overwrite this value.
  useEffect(() => {
    if (isUpcoming) globalThis.upcomingBookingsPresent = list.length > 0;
  });
  return <SectionedTrips {...props} sections={sections} />;
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    list: { flex: 1 },
    content: { flexGrow: 1, paddingHorizontal: normalizeWidth(12), paddingTop: normalizeHeight(12) },
    gap: { paddingBottom: normalizeHeight(10) },
    foot: { minHeight: normalizeHeight(60), alignItems: 'center', justifyContent: 'center' },
    middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: normalizeWidth(12) },
    notice: {
      marginVertical: 'auto',
      paddingHorizontal: normalizeWidth(24),
      fontSize: 14,
      lineHeight: 20,
      fontWeight: '400',
      textAlign: 'center',
      color: colors.Text.Secondary,
    },
    region: { paddingTop: normalizeHeight(8), paddingBottom: normalizeHeight(10), gap: normalizeHeight(2) },
    regionTitle: { fontSize: 16, lineHeight: 20, fontWeight: '500', color: colors.Dark },
    regionText: { fontSize: 13, lineHeight: 17, color: colors.Dark },
  }),
);
