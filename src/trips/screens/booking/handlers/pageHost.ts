import type { ShowSnackbar } from '../../kit/snackbar/withSnackbarWrapper';
import type { CartSlide } from '../../kit/useCartSlide';
import type { BookingPage } from '../page/useBookingPage';

/** What the handlers of a booking's page are given once. They read the page as it stands when they are called. */
export type PageHost = {
  page: () => BookingPage;
  navigation: {
    isFocused: () => boolean;
    navigate: (screen: string, parameters?: object) => void;
    /** Back to a screen that lies below. */
    popTo: (screen: string, parameters?: object) => void;
  };
  /** Brings a section into view by its key, or a connected booking by "dp-" and its guid. */
  scrollTo: (key: number | string) => void;
  setShowCart: (isShown: boolean) => void;
  cartSlide: CartSlide;
  showSnackbar: ShowSnackbar;
};
