import type { LocationSuggestion } from '../../flight/store/types';

export type { PlaceField } from '../form/flightForm';

export type ProductType = 'AIR' | 'HOTEL' | 'CAR' | 'DYNAMIC_PACKAGE';
/** What a single picker lists: places for a product, or airlines. */
export type SuggestKind = 'air' | 'hotel' | 'car' | 'vacation' | 'airline';

/** A text split into pieces. Those with `isMarked` are highlighted. */
export type HighlightedText = {
  key: string;
  mark: 'headerTextHighlight' | 'displayTextHighlight';
  pieces: { key: string; text: string; isMarked: boolean }[];
};

/** A place as the suggest services send it. Any field may be missing. */
export type SuggestedPlace = Partial<LocationSuggestion> & {
  /** A related place. `SubType` is the relation: near that place, or another name for it. */
  SubText?: string;
  SubType?: string;
  /** The corrected word, if the service assumed a spelling mistake. */
  MisspellMatchWord?: string;
  LocationID?: string | number;
  Source?: string;
  /** Airlines only: code and name in one text. */
  CodeName?: string;
};

export type SuggestionRow = SuggestedPlace & {
  /** Header above the row. Begins a group. */
  HeaderText?: string | HighlightedText;
  /** If missing, only the header is shown. */
  DisplayText?: string | HighlightedText;
  isNoResult?: boolean;
  isNearMe?: boolean;
  isAnywhere?: boolean;
  isAllAirports?: boolean;
  /** An airport of the city in the first row. */
  isChildLocation?: boolean;
  isGroupHeaderItem?: boolean;
  isNearby?: boolean;
  isMatching?: boolean;
  /** First row of a group of places for a corrected word. */
  isMissSpell?: boolean;
  /** True if this row or an earlier one has a corrected word. */
  isMisspell?: boolean;
  order_No?: number;
  isGeoAutoSuggest?: boolean;
  isRecentSearchAutoSuggest?: boolean;
  isPopularDestination?: boolean;
  /** Event that is logged when the row is chosen. */
  EventName?: string;
  origin?: string;
  Latitude?: number;
  Longitude?: number;
  Price?: number;
};

/** Called with the places and the text that they match. After a failure, called with just an empty list. */
export type SuggestCallback = (places: SuggestedPlace[] | undefined, text?: string) => void;
/** Resolves when the request has finished, even if the callback was not called. Never rejects. */
export type GetSuggestions = (text: string, callback: SuggestCallback) => Promise<void>;
