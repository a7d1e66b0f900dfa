import type { LocationSuggestion } from '../../flight/store/types';

export type { PlaceField } from '../form/flightForm';

/** What a search looks for places of. */
export type ProductType = 'AIR' | 'HOTEL' | 'CAR' | 'DYNAMIC_PACKAGE';
/** The same for a single picker, which can also list airlines. */
export type SuggestKind = 'air' | 'hotel' | 'car' | 'vacation' | 'airline';

/** A text in pieces; the pieces at odd positions are marked. */
export type HighlightedText = {
  key: string;
  mark: 'headerTextHighlight' | 'displayTextHighlight';
  pieces: { key: string; text: string; isMarked: boolean }[];
};

/** A place as the suggest services send it. Any field may be missing. */
export type SuggestedPlace = Partial<LocationSuggestion> & {
  /** The place that this one relates to, and how: near it, another name of it. */
  SubText?: string;
  SubType?: string;
  /** The word that the service read in place of a misspelt one. */
  MisspellMatchWord?: string;
  LocationID?: string | number;
  Source?: string;
  /** Airlines only: code and name in one text. */
  CodeName?: string;
};

/** A place as the picker lists it. */
export type SuggestionRow = SuggestedPlace & {
  /** Opens a group with a line of its own above the row. */
  HeaderText?: string | HighlightedText;
  /** A row without it is a header line alone. */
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
  /** The row opens a group of corrected words. */
  isMissSpell?: boolean;
  /** This row or one before it holds a corrected word. */
  isMisspell?: boolean;
  order_No?: number;
  isGeoAutoSuggest?: boolean;
  isRecentSearchAutoSuggest?: boolean;
  isPopularDestination?: boolean;
  /** Logged when the row is chosen. */
  EventName?: string;
  origin?: string;
  Latitude?: number;
  Longitude?: number;
  Price?: number;
};

/** Called with the places and the text they were asked for; after a failure with an empty list alone. */
export type SuggestCallback = (places: SuggestedPlace[] | undefined, text?: string) => void;
/** Resolves when the request is over, also when there was nothing to call back with. Never rejects. */
export type GetSuggestions = (text: string, callback: SuggestCallback) => Promise<void>;
