import { type ComponentType, type ReactNode, useCallback, useRef, useState } from 'react';
import { notePerson } from '../../../../common/person';
import { FlowType } from '../../../../common/tables/flowTypes';
import { alertDialog } from '../../../../platform/alertDialog';
import { getCartItems } from '../../../domain/cart/cart';
import { getFrontBookingSelector } from '../../../domain/state/tripsSelectors';
import { tripsState } from '../../../domain/state/tripsState';
import { getTransactionIdFromTrip } from '../../../services/openBooking/bookingFields';
import { hasSeatInCart } from '../../../services/seatMap/seatMapSelectors';
import { type SnackbarHandle, type SnackbarOptions, SnackbarWrapper } from './SnackbarWrapper';

export type ShowSnackbar = (options: SnackbarOptions) => void;

/** How far the bar rises over what stands at the bottom of the screen, in design units. */
export const SnackbarTransitionHeight = {
  OVER_BOTTOM_STATUS_BAR: 40,
  OVER_TAB_BAR: 70,
  OVER_CART_WITHOUT_TAB_BAR: 125,
  OVER_CART_WITH_TAB_BAR: 155,
} as const;

function hasCartItems(): boolean {
  const state = tripsState();
  const items = getCartItems(getTransactionIdFromTrip(getFrontBookingSelector(state)));
  return items.length > 0 || hasSeatInCart(state);
}

/** A flight's page has its cart and the tabs below it; an open sheet covers the tabs. */
export function getTransitionHeight(flowType?: number | null, isModalVisible?: boolean): number {
  if (flowType !== FlowType.AIR) return SnackbarTransitionHeight.OVER_BOTTOM_STATUS_BAR;
  if (hasCartItems())
    return SnackbarTransitionHeight[isModalVisible ? 'OVER_CART_WITHOUT_TAB_BAR' : 'OVER_CART_WITH_TAB_BAR'];
  return SnackbarTransitionHeight[isModalVisible ? 'OVER_BOTTOM_STATUS_BAR' : 'OVER_TAB_BAR'];
}

type Given = { showSnackbar: ShowSnackbar; children?: ReactNode };
type Read = { flowType?: number | null; isModalVisible?: boolean };

/**
 * Gives a screen or sheet a bar for short notices: `showSnackbar` to show one, and the bar itself as its child, which
 * it draws last in its own area.
 */
export function withSnackbarWrapper<Props extends object>(Wrapped: ComponentType<Props & Given>) {
  return function WithSnackbar(props: Props & Read) {
    const bar = useRef<SnackbarHandle>(null);
    const latest = useRef<Read>(props);
    latest.current = props;
    const [isSamePerson] = useState(notePerson);
    const showSnackbar = useCallback<ShowSnackbar>(
      (options) => {
        const { flowType, isModalVisible } = latest.current;
        const transitionHeight = getTransitionHeight(flowType, isModalVisible);
        if (bar.current) bar.current.show({ ...options, transitionHeight });
        // What was begun here has ended after the sheet was closed, or the page left.
        else if (options.text && isSamePerson()) alertDialog('', options.text);
      },
      [isSamePerson],
    );
    // The same element at each drawing, so that it draws nobody anew.
    const place = useRef(<SnackbarWrapper ref={bar} />).current;
    return (
      <Wrapped {...props} showSnackbar={showSnackbar}>
        {place}
      </Wrapped>
    );
  };
}
