import type { BaseWidgetProps, BaseWidgetState } from '../../search/form/BaseWidget';
import type { FlightFormDispatch, FlightSearchDetails, Segment } from '../../search/form/flightForm';

/** What the flight widget is given by its screen and by the store. */
export type FlightWidgetProps = BaseWidgetProps &
  FlightFormDispatch & {
    flightSearchDetails: FlightSearchDetails;
    /** One way was offered with a return day to choose. */
    isOneWayReturnDate?: boolean;
    setOneWayReturnDate(flag: boolean): void;
    /** Counts a started search. */
    searchClick(): void;
    /** The widget stands over the listing, whose search it changes. */
    isModifySearch?: boolean;
    /** Closes the frame over the listing. */
    toggleWidget?(): void;
    showSearchErrorPopUp?(): void;
    hideWidget?(hide: boolean): void;
    /** Told when the travellers' pop-up opens and closes. */
    activeTravelerClass?(active: boolean): void;
    listingDateChangeVariant?: string;
    departReturnSelectionTogether?: string;
    /** The router of a screen that lets a server check the search. */
    history?: { push(location: { pathname: string; search: string }): void };
  };

export type FlightWidgetState = BaseWidgetState & {
  /** The place being entered. */
  field?: 'FROM' | 'TO';
  showLocationFields: boolean;
  showTraveler: boolean;
  /** Messages in the travellers' pop-up. */
  travelerErrors: string[];
  /** The travellers' section has been opened or closed. */
  travelerClass: boolean;
  activeTravelerClass: boolean;
  /** Variation of the experiment that picks both days in one go. */
  departReturnSelectionTogether?: string;
  /** Valid searches go to the partner site. */
  isSearchAffiliate: boolean;
  isFlightHotelCheckboxVisible: boolean;
  /** A package with a hotel is wanted. */
  isFlightHotelCheckboxChecked: boolean;
  showFHBtn: boolean;
  redirectToDeltaOnd: boolean;

  // The offer of a package on the way to the listing; no screen shows it yet.
  isInpathPopupEnabled: boolean;
  showInpathMVP?: boolean;
  flightDeepLink?: string;
  flightHotelDeepLink?: string;
  /** The search behind the offer has ended. */
  sidLink: boolean;
};

/** What the search flow needs of the widget that it runs in. */
export type SearchingWidget = {
  readonly props: Readonly<FlightWidgetProps>;
  readonly state: Readonly<FlightWidgetState>;
  readonly isCalendarShown: boolean;
  update(changes: Partial<FlightWidgetState>): void;
  openDeeplink(query: string, address: string): void;
  showMessages(result: SearchCheck): void;
};

export type SearchCheck = { initiateSearch: boolean; errors: string[]; travelersError: string[] };

export type SelectedDates = Segment['date'][];
