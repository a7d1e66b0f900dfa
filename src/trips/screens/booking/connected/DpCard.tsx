import { useEffect, useState } from 'react';
import { type LayoutRectangle, StyleSheet, View } from 'react-native';
import { isAndroid } from '../../../../common/platformValues';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { animateLayout } from '../../../../kit/animateLayout';
import { Button } from '../../../../kit/controls/Button';
import { Touchable } from '../../../../kit/controls/Touchable';
import type { TripDetailsModalTabListType } from '../../../../kit/redirection/vocabulary';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { getStatusMessage } from '../../../domain/alerts/statusTexts';
import { getBooking, getDpParentBooking } from '../../../domain/booking/getBooking';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import { FlowType, type TripType } from '../../../domain/vocabulary/bookingKinds';
import { TripInfo } from '../../card/info/TripInfo';
import { ViewDetailsButton } from '../../card/ViewDetailsButton';
import { TripDetailsModal } from '../../details/TripDetailsModal';
import { BuildingsIcon, CarIcon, TaxiIcon } from '../../kit/productIcons';
import type { SectionPlaces } from '../useScrollToSection';
import { ViewPaxDetailsButton } from './ViewPaxDetailsButton';

const icons = {
  [FlowType.HOTEL]: BuildingsIcon,
  [FlowType.CAR]: CarIcon,
  [FlowType.AIRPORT_TRANSFER]: TaxiIcon,
};

export function DpIcon({ flowType }: { flowType?: number | null }) {
  const Icon = icons[flowType as keyof typeof icons];
  return Icon ? <Icon /> : null;
}

const detailsOf: Readonly<Record<number, TripDetailsModalTabListType>> = {
  [FlowType.HOTEL]: 'HOTEL_AND_PAYMENT',
  [FlowType.CAR]: 'CAR_AND_PAYMENT',
  [FlowType.AIRPORT_TRANSFER]: 'TAXI',
};

function Status({ caStatus }: { caStatus?: number | string }) {
  const styles = dpCardStyles(useKitColors());
  const { message, type } = getStatusMessage(caStatus);
  if (!message) return null;
  const isGood = type === 'SUCCESS';
  return (
    <ResponsiveText style={[styles.status, isGood ? styles.good : styles.bad]}>{message}</ResponsiveText>
  );
}

export type DpCardProps = {
  guid?: string;
  flowType?: number | null;
  tripType?: keyof typeof TripType;
  /** Shows the booking number of the whole package instead of the part's own. */
  isPackage?: boolean;
  showDisclaimer?: boolean;
  confirmationTrip?: MaybeTrip;
  confirmationLoader?: boolean;
  /** Receives the card's position, so that the page can scroll to it. */
  dataSourceCords: SectionPlaces;
  dpListLayout: Pick<LayoutRectangle, 'y'>;
};

/** Card of a hotel, a car or an airport transfer that belongs to the same trip. */
export function DpCard({ dataSourceCords, dpListLayout, ...booking }: DpCardProps) {
  const { guid, flowType, tripType, isPackage, confirmationTrip, confirmationLoader } = booking;
  const styles = dpCardStyles(useKitColors());
  const [isCollapsed, setCollapsed] = useState(true);
  const [isModalVisible, setModalVisible] = useState(false);
  const [tabListType, setTabListType] = useState<TripDetailsModalTabListType>('HOTEL_AND_PAYMENT');
  const [showTabList, setShowTabList] = useState(false);
  const [top, setTop] = useState(0);
  useEffect(() => {
    dataSourceCords[`dp-${guid}`] = top + dpListLayout.y - normalizeHeight(8);
  }, [dataSourceCords, guid, top, dpListLayout.y]);

  const texts = globalThis.iLn.SelfServeResources;
  const { transaction } = getBooking(confirmationTrip, guid);
  const numbered = isPackage ? getDpParentBooking(confirmationTrip)?.data?.transaction : transaction;
  const isRide = flowType === FlowType.AIRPORT_TRANSFER;
  const names: Readonly<Record<number, string>> = {
    [FlowType.HOTEL]: texts.HotelDetails,
    [FlowType.CAR]: texts.CarDetails,
    [FlowType.AIRPORT_TRANSFER]: texts.TaxiCardTitle,
  };
  const about = names[flowType ?? 0];

  const toggle = () => {
    const values = { guid, flowType, tripType };
    logEvent(EventNames.CONNECTED_BOOKING_EXPAND, values, values);
    setCollapsed(!isCollapsed);
    animateLayout();
  };
  const openDetails = () => {
    if (isRide) logEvent(EventNames.AIRPORT_TAXI_BOOKING_DETAILS_PRESS, { guid });
    setTabListType(detailsOf[flowType ?? 0] ?? 'NONE');
    setShowTabList(true);
    setModalVisible(true);
  };
  const resetTabs = () => {
    setShowTabList(true);
    setTabListType('NONE');
  };

  return (
    <View
      onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)}
      style={styles.card}
      testID="dp-card-root"
    >
      <Touchable
        haptics
        onPress={toggle}
        // Keyboards and screen readers use the arrow button, which does the same.
        accessible={false}
        accessibilityRole="none"
        tabIndex={-1}
        style={styles.touchable}
        testID="dp-card-touchable"
      >
        <View style={styles.columns}>
          <View style={styles.icon}>
            <DpIcon flowType={flowType} />
          </View>
          <View style={styles.middle}>
            <View style={styles.head}>
              <ResponsiveText style={styles.number}>
                {`${texts.CommonBookingNumberLabel}${numbered?.transactionID ?? ''}`}
              </ResponsiveText>
              <Status caStatus={transaction?.caStatus} />
            </View>
            <TripInfo
              collaspe={isCollapsed}
              flowType={flowType ?? undefined}
              guid={guid}
              confirmationTrip={confirmationTrip}
              disabled
              fromDpCard
            />
          </View>
          <ViewPaxDetailsButton open={!isCollapsed} subject={about} onPress={toggle} />
        </View>
        {!isCollapsed && !isRide && (
          <View style={styles.foot}>
            <ViewDetailsButton onPress={openDetails} subject={about} testID="view-details-button" />
          </View>
        )}
        {!isCollapsed && isRide && (
          <View style={styles.ride}>
            <Button type="CLEAR" haptics onPress={openDetails}>
              {texts.AirportTaxiBookingDetails}
            </Button>
          </View>
        )}
      </Touchable>
      <TripDetailsModal
        {...booking}
        loader={confirmationLoader}
        hasDpBookings
        isModalVisible={isModalVisible}
        setModalVisible={setModalVisible}
        closeModal={() => {
          if (isAndroid) resetTabs();
          setModalVisible(false);
        }}
        onDismiss={resetTabs}
        tabListType={tabListType}
        showTabList={showTabList}
        testID="dp-trip-details-modal"
      />
    </View>
  );
}

export const dpCardStyles = kitThemed((colors) =>
  StyleSheet.create({
    card: { borderRadius: 8, overflow: 'hidden', backgroundColor: colors.Light },
    touchable: { paddingTop: normalizeHeight(12) },
    columns: {
      flexDirection: 'row',
      alignItems: 'flex-start',
      gap: normalizeWidth(10),
      paddingHorizontal: normalizeWidth(12),
      paddingBottom: normalizeHeight(10),
    },
    icon: { width: normalizeWidth(28), alignItems: 'center' },
    middle: { flex: 1, gap: normalizeHeight(6) },
    head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: normalizeWidth(8) },
    number: { fontSize: 12, lineHeight: 16, color: colors.Text.Secondary },
    status: {
      paddingHorizontal: normalizeWidth(6),
      paddingVertical: normalizeHeight(2),
      borderRadius: 4,
      overflow: 'hidden',
      fontSize: 11,
      lineHeight: 15,
      fontWeight: '600',
    },
    good: { color: colors.Text.Success, backgroundColor: colors.AlertSuccess },
    bad: { color: colors.Text.Alert2, backgroundColor: colors.Alert },
    foot: { alignItems: 'center' },
    ride: {
      alignItems: 'flex-end',
      paddingHorizontal: normalizeWidth(12),
      paddingBottom: normalizeHeight(6),
    },
  }),
);
