import type { ShowSnackbar } from '../../kit/snackbar/withSnackbarWrapper';
import type { CartSlide } from '../../kit/useCartSlide';
import type { BookingPage } from '../page/useBookingPage';

/**
 * What the handlers of the booking page are created with. They read the current state of the page whenever they are
 * called.
 */
export type PageHost = {
  page: () => BookingPage;
  navigation: {
    isFocused: () => boolean;
    navigate: (screen: string, parameters?: object) => void;
    popTo: (screen: string, parameters?: object) => void;
  };
  /** Scrolls to a section, given by its key, or to a connected booking, given by "dp-" and its guid. */
  scrollTo: (key: number | string) => void;
  setShowCart: (isShown: boolean) => void;
  cartSlide: CartSlide;
  showSnackbar: ShowSnackbar;
};
