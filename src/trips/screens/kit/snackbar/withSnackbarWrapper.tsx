import { type ComponentType, type ReactNode, useCallback, useRef, useState } from 'react';
import { rememberPerson } from '../../../../common/person';
import { FlowType } from '../../../../common/tables/flowTypes';
import { alertDialog } from '../../../../platform/alertDialog';
import { getCartItems } from '../../../domain/cart/cart';
import { getFrontBookingSelector } from '../../../domain/state/tripsSelectors';
import { tripsState } from '../../../domain/state/tripsState';
import { getTransactionIdFromTrip } from '../../../services/openBooking/bookingFields';
import { hasSeatInCart } from '../../../services/seatMap/seatMapSelectors';
import { type SnackbarHandle, type SnackbarOptions, SnackbarWrapper } from './SnackbarWrapper';

export type ShowSnackbar = (options: SnackbarOptions) => void;

/** How far the bar has to rise to clear what is at the bottom of the screen, in design units. */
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

/**
 * Returns how far the bar rises. A flight's page has a cart and tabs at the bottom, and an open sheet covers the tabs.
 */
export function getTransitionHeight(flowType?: number | null, isModalVisible?: boolean): number {
  if (flowType !== FlowType.AIR) return SnackbarTransitionHeight.OVER_BOTTOM_STATUS_BAR;
  if (hasCartItems())
    return SnackbarTransitionHeight[isModalVisible ? 'OVER_CART_WITHOUT_TAB_BAR' : 'OVER_CART_WITH_TAB_BAR'];
  return SnackbarTransitionHeight[isModalVisible ? 'OVER_BOTTOM_STATUS_BAR' : 'OVER_TAB_BAR'];
}

type Given = { showSnackbar: ShowSnackbar; children?: ReactNode };
type Read = { flowType?: number | null; isModalVisible?: boolean };

/**
 * Adds a bar for short notices to a screen or sheet. The wrapped component receives `showSnackbar` and, as its child,
 * the bar itself, which it must render last.
 */
export function withSnackbarWrapper<Props extends object>(Wrapped: ComponentType<Props & Given>) {
  return function WithSnackbar(props: Props & Read) {
    const bar = useRef<SnackbarHandle>(null);
    const latest = useRef<Read>(props);
    latest.current = props;
    const [isSamePerson] = useState(rememberPerson);
    const showSnackbar = useCallback<ShowSnackbar>(
      (options) => {
        const { flowType, isModalVisible } = latest.current;
        const transitionHeight = getTransitionHeight(flowType, isModalVisible);
        if (bar.current) bar.current.show({ ...options, transitionHeight });
        // The sheet was closed or the page left before the result arrived, so an alert shows it.
        else if (options.text && isSamePerson()) alertDialog('', options.text);
      },
      [isSamePerson],
    );
    // The same element on every render, so that it never causes a re-render.
    const place = useRef(<SnackbarWrapper ref={bar} />).current;
    return (
      <Wrapped {...props} showSnackbar={showSnackbar}>
        {place}
      </Wrapped>
    );
  };
}
