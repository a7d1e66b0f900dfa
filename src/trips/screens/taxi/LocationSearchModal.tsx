import { useEffect, useRef, useState } from 'react';
import { latestOnly } from '../../../common/async/latestOnly';
import { dispatchTrips } from '../../domain/state/tripsState';
import { getSearchResults } from '../../services/taxi/taxiActions';
import { PickerSheet } from '../kit/PickerSheet';
import type { Place } from './taxiRecords';

/** Pause in typing before the text is searched, in ms. */
export const DEBOUNCE_TIME_DELAY = 1000;

type LocationSearchModalProps = {
  visible: boolean;
  closeModal: () => void;
  activeLocation: Place | null;
  /** Minimum height of the sheet. */
  height?: number;
  searchText?: string;
  setSearchText: (text: string) => void;
  needSearchResults?: boolean;
  title?: string;
  onSelectLocation: (place: Place) => void;
};

type Found = { places: Place[]; outcome?: 'none' | 'failed' };
const nothing: Found = { places: [] };

/** Returns the places that the map service finds for a text while the traveller is typing. */
function usePlaces(searchText = '', needSearchResults = true): Found {
  const [found, setFound] = useState(nothing);
  const search = useRef(latestOnly()).current;
  useEffect(() => {
    search.cancel();
    if (!needSearchResults || !searchText.trim()) {
      setFound(nothing);
      return;
    }
    const timer = setTimeout(() => {
      const { isLatest } = search.start();
      dispatchTrips(
        getSearchResults({ searchText: encodeURIComponent(searchText) }, ({ statusCode, response }) => {
          if (!isLatest()) return;
          const places = statusCode === 200 && (response?.features as Place[] | undefined);
          // Keeps the places found before, because the right one may be among them.
          if (!places) setFound((before) => ({ places: before.places, outcome: 'failed' }));
          else setFound({ places, outcome: places.length ? undefined : 'none' });
        }),
      );
    }, DEBOUNCE_TIME_DELAY);
    return () => clearTimeout(timer);
  }, [searchText, needSearchResults, search]);
  useEffect(() => search.cancel, [search]);
  return found;
}

/** Sheet to choose where a ride starts or ends. */
export function LocationSearchModal(props: LocationSearchModalProps) {
  const texts = globalThis.iLn.SelfServeResources;
  const { activeLocation, height, searchText, onSelectLocation } = props;
  const { places, outcome } = usePlaces(searchText, props.needSearchResults);
  const emptyTexts = { none: texts.LocationPickerNoMatch, failed: texts.LocationPickerFailed };
  return (
    <PickerSheet
      visible={props.visible}
      closeModal={props.closeModal}
      title={props.title || texts.SelectCountryLabel}
      searchText={searchText}
      placeholder={texts.LocationPickerPlaceholder}
      onSearchTextChange={(_, text) => props.setSearchText(text)}
      rows={places}
      emptyText={outcome && emptyTexts[outcome]}
      keyOf={({ id, place_name }) => String(id ?? place_name)}
      textOf={({ place_name }) => place_name}
      isActive={({ id }) => Boolean(activeLocation) && id === activeLocation?.id}
      onSelect={onSelectLocation}
      autoFocus
      style={Boolean(height) && { minHeight: height }}
      name="location"
      testID="location-search-modal"
    />
  );
}
