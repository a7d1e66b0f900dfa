import type { BaseWidgetProps, BaseWidgetState } from '../../search/form/BaseWidget';
import type { FlightFormDispatch, FlightSearchDetails, Segment } from '../../search/form/flightForm';

export type FlightWidgetProps = BaseWidgetProps &
  FlightFormDispatch & {
    flightSearchDetails: FlightSearchDetails;
    /** The traveller added a return flight while choosing the date of a one-way trip. */
    isOneWayReturnDate?: boolean;
    setOneWayReturnDate(flag: boolean): void;
    /** Counts a started search. */
    searchClick(): void;
    /**
     * The form changes the current search, over the listing or on the flight app's home route, so it is not filled with
     * the last search.
     */
    isModifySearch?: boolean;
    /** Closes the frame over the listing. */
    toggleWidget?(): void;
    showSearchErrorPopUp?(): void;
    hideWidget?(hide: boolean): void;
    /** Called when the travellers' pop-up opens or closes. */
    activeTravelerClass?(active: boolean): void;
    listingDateChangeVariant?: string;
    departReturnSelectionTogether?: string;
    /** Router of a screen whose searches are validated by a server first. */
    history?: { push(location: { pathname: string; search: string }): void };
  };

export type FlightWidgetState = BaseWidgetState & {
  /** Place field that the traveller is filling in. */
  field?: 'FROM' | 'TO';
  showLocationFields: boolean;
  showTraveler: boolean;
  travelerErrors: string[];
  /** The travellers' pop-up has been opened or closed at least once. */
  travelerClass: boolean;
  activeTravelerClass: boolean;
  /** Variation of the experiment in which both dates are picked in one go. */
  departReturnSelectionTogether?: string;
  /** Valid searches open on the partner site, except multi-city trips and open jaws. */
  isSearchAffiliate: boolean;
  isFlightHotelCheckboxVisible: boolean;
  isFlightHotelCheckboxChecked: boolean;
  showFHBtn: boolean;
  redirectToDeltaOnd: boolean;

  // State of a package offer between the search and the listing. No screen shows the offer yet.
  isInpathPopupEnabled: boolean;
  showInpathMVP?: boolean;
  flightDeepLink?: string;
  flightHotelDeepLink?: string;
  /** The request for the search behind the offer has ended, even if it failed. */
  sidLink: boolean;
};

/** Members of the widget that the search flow uses. */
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
