import { Fragment, type ReactElement, type Ref, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import type { TripType } from '../../../domain/vocabulary/bookingKinds';
import { Id } from '../../../shell/elementIds';
import { Card } from '../../card/Card';
import type { MarkSettings } from '../tourMarks';
import { ActionCard } from './ActionCard';
import { ActionListSkeleton } from './ActionCardSkeletons';

type DropDownAction = {
  id: string;
  title: string;
  description?: string;
  icon?: ReactElement;
  onPress?: () => void;
  showChatAction?: boolean;
  loader?: boolean;
  loaderText?: string;
  showFor?: readonly (keyof typeof TripType)[];
};

export type BookingAction = DropDownAction & {
  hasDropDown?: boolean;
  dropDownActionList?: DropDownAction[];
  show?: boolean;
  /** The action offers a hotel, a car or a taxi. */
  isCrossSellAction?: boolean;
};

type ActionCardListProps = {
  actions?: readonly BookingAction[];
  legend?: string;
  loader?: boolean;
  coachMarkDefaultValues?: MarkSettings;
  makeChangesRef?: Ref<View>;
  onMakeChangesLayout?: (event: LayoutChangeEvent) => void;
  crossSellRef?: Ref<View>;
  onCrossSellLayout?: (event: LayoutChangeEvent) => void;
  testID?: string;
};

const ROW_HEIGHT = 44;

/**
 * Returns what to add to the measured row, so that the tour highlights all rows with offers. They end with the taxi
 * row, or above the last row if there are no taxis.
 */
function getCrossSellSettings(actions: readonly BookingAction[], hasTaxis: boolean) {
  const height = Math.max(ROW_HEIGHT, normalizeHeight(ROW_HEIGHT));
  const addHeight = (actions.filter(({ isCrossSellAction }) => isCrossSellAction).length - 1) * height;
  return { addHeight, addTop: hasTaxis ? -addHeight : -(addHeight + height) };
}

export function ActionCardList({
  actions = [],
  legend,
  loader = false,
  coachMarkDefaultValues,
  testID = 'action-card-list-root',
  ...marks
}: ActionCardListProps) {
  const styles = sheet(useKitColors());
  const [isOpen, setOpen] = useState(false);
  const hasTaxis = Boolean(globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableAirportTaxi);
  const crossSellId = hasTaxis ? Id.BOOK_AIRPORT_TAXI : Id.OTHER_ACTION;
  // Must be set before the row's layout, because the tour measures the row then.
  if (coachMarkDefaultValues && !loader && actions.some(({ id }) => id === crossSellId))
    coachMarkDefaultValues.CROSS_SELL = getCrossSellSettings(actions, hasTaxis);

  const markOf = (id: string) => {
    if (id === Id.MODIFY_BOOKING_ACTION)
      return { actionRef: marks.makeChangesRef, onLayout: marks.onMakeChangesLayout };
    return id === crossSellId ? { actionRef: marks.crossSellRef, onLayout: marks.onCrossSellLayout } : {};
  };

  return (
    <Card style={styles.card} testID={testID}>
      {!loader && (
        <Card.Head style={styles.head}>
          <ResponsiveText style={styles.legend} accessibilityRole="header">
            {legend}
          </ResponsiveText>
        </Card.Head>
      )}
      <Card.Content style={!loader && styles.rows}>
        {loader ? (
          <ActionListSkeleton />
        ) : (
          actions.map(({ id, dropDownActionList = [], show, showFor, isCrossSellAction, ...action }) => (
            <Fragment key={id}>
              <ActionCard {...action} {...markOf(id)} showDropDown={isOpen} setShowDropDown={setOpen} />
              {action.hasDropDown && isOpen && (
                <View style={styles.dropDown}>
                  {dropDownActionList.map(({ id: itemId, showFor: _, ...item }) => (
                    <ActionCard
                      key={itemId}
                      {...item}
                      isDropDownAction
                      testID="dropdown-action-card-touchable"
                    />
                  ))}
                </View>
              )}
            </Fragment>
          ))
        )}
      </Card.Content>
    </Card>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    card: { backgroundColor: colors.Light, borderRadius: 8, paddingBottom: normalizeHeight(6) },
    head: {
      paddingHorizontal: normalizeWidth(12),
      paddingTop: normalizeHeight(14),
      paddingBottom: normalizeHeight(6),
    },
    legend: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: colors.Text.Primary },
    rows: { paddingHorizontal: normalizeWidth(8) },
    dropDown: { marginTop: normalizeHeight(4), borderRadius: 4, overflow: 'hidden' },
  }),
);
