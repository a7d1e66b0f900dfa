import { useCallback, useEffect, useMemo, useState } from 'react';
import { ActivityIndicator, SectionList, StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/normalize';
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
import { createKeptPlace, KeptPlace, KeptRow } from './keptPlace';
import { ListFailure } from './ListFailure';
import { isOtherRegion, regionOf, showsOtherPortals } from './regions';

declare global {
  /** Whether the lists show a trip that is still to come. */
  var upcomingBookingsPresent: boolean | undefined;
}

type TripListProps = {
  list?: readonly TripListItem[];
  type: ListType;
  loader?: boolean;
  refreshing?: boolean;
  /** A later page is on its way. */
  paginating?: boolean;
  error?: unknown;
  /** What was asked for last: the next trips, and not the list anew. */
  isLaterPage?: boolean;
  /** Stands in place of an empty list. */
  fallbackText?: string;
  failureText?: string;
  airportTaxiEnabled?: boolean;
  onReload?: () => void;
  onRefresh?: () => void;
  onFetchNextPage?: () => void;
  onViewBooking?: OpenBooking;
  testID?: string;
};

/** The trips of one country's site; the first section needs no title. */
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

/** What stands in place of the trips, if anything does. Those that are there stay whatever fails. */
function insteadOf(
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
  const [place] = useState(createKeptPlace);
  const openTrip = useCallback<OpenBooking>(
    (guid, payload) => {
      place.keep(guid);
      onViewBooking?.(guid, payload);
    },
    [place, onViewBooking],
  );

  const renderItem = useCallback(
    ({ item }: { item: TripListItem }) => (
      <View style={allowedFlowType(item.FlowType, airportTaxiEnabled) ? styles.gap : undefined}>
        <Card trip={item} type={type} airportTaxiEnabled={airportTaxiEnabled} onViewBooking={openTrip} />
      </View>
    ),
    [Card, type, airportTaxiEnabled, openTrip, styles],
  );

  // A list that was loaded anew has its first page only, and the place to come back to may be further down.
  const count = sections.reduce((sum, { data }) => sum + data.length, 0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page
  useEffect(() => {
    if (count && count < place.rows()) props.onFetchNextPage?.();
  }, [count]);

  const instead = insteadOf(props, isSignedIn, count > 0);
  if (instead) return <View style={styles.middle}>{instead}</View>;
  const failure = props.error ? (
    <ListFailure isOfLaterPage={props.isLaterPage} onRetry={props.onReload} />
  ) : null;
  return (
    <KeptPlace value={place}>
      <SectionList<TripListItem, Section>
        ref={place.ref}
        CellRendererComponent={KeptRow}
        onScroll={place.onScroll}
        sections={sections}
        keyExtractor={getTransactionGuidFromTrip}
        renderItem={renderItem}
        renderSectionHeader={({ section }) =>
          section.region === undefined ? null : <RegionTitle {...section} />
        }
        stickySectionHeadersEnabled={false}
        ListEmptyComponent={<Notice text={refreshing ? texts().FetchingLatestTrips : props.fallbackText} />}
        // Each stands where the traveller looks: he pulls the list at its top, and scrolls on at its end.
        ListHeaderComponent={props.isLaterPage ? null : failure}
        ListFooterComponent={
          <View style={styles.foot}>
            {props.paginating && <Loader size="small" />}
            {props.isLaterPage && failure}
          </View>
        }
        // A card draws much: a few at a time, and no more than a flick may reach. Head and end of a section count, too.
        initialNumToRender={Math.max(7, place.rows() + 2 * sections.length)}
        maxToRenderPerBatch={2}
        windowSize={7}
        onEndReachedThreshold={1}
        onEndReached={refreshing ? undefined : props.onFetchNextPage}
        refreshControl={
          <RefreshControl
            refreshing={refreshing}
            onRefresh={() => {
              place.letGo();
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
    </KeptPlace>
  );
}

export function TripList({ list = none, ...props }: TripListProps) {
  const sections = useMemo(() => (list.length ? [{ data: list }] : []), [list]);
  return <SectionedTrips {...props} sections={sections} />;
}

/** The same with the trips of the agency's other sites apart, below a title of their own. */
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

  // Lists of other kinds lie beside it, and would tell the host of theirs.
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
