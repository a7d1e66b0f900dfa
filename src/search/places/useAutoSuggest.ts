import { useCallback, useEffect, useRef, useState } from 'react';
import { getdestinationList, type Lookups, startLookups } from './defaultLists';
import { logSelectedLocation, logWith, type SelectionRecord } from './pickerEvents';
import { usePickerHome } from './pickerStore';
import type {
  GetSuggestions,
  PlaceField,
  SuggestCallback,
  SuggestedPlace,
  SuggestionRow,
  SuggestKind,
} from './placeTypes';
import { processSuggestions } from './suggestionRows';

/** What happens to the question about the typed text, when the rows alone do not tell it. */
export type SuggestNotice = 'searching' | 'failed' | 'noMatch';

export type SuggestLogic = {
  field: PlaceField;
  /** The field that has the focus; the picker takes text while it is its own. */
  focused?: PlaceField;
  subType: SuggestKind;
  segIndex: number;
  /** The field's text in the form. */
  searchtext?: string;
  getSuggestions: GetSuggestions;
  onSelection(
    row: SuggestionRow,
    segIndex: number,
    field: PlaceField,
    keyCode?: number,
    subType?: SuggestKind,
    isSameDropoffLocation?: boolean,
  ): void;
  /** The recent and the top places are on. */
  resentTopVal?: boolean;
  /** Offers the place where the device is while nothing is typed. */
  enableNearMe?: boolean;
  captureLocationData?(record: SelectionRecord): void;
  clearInputText?(segIndex: number, field: PlaceField): void;
  /** Called with every typed text as if it were a place. */
  updateSegments?(segIndex: number, field: PlaceField, value: SuggestedPlace): void;
  /** "Flight-Status" offers nothing before something is typed. */
  type?: string;
  tripType?: string;
  isSameDropoffLocation?: boolean;
};

const ANYWHERE = /^(any(w(h(e(re?)?)?)?)?)+$/i;
const PATIENCE_MS = 400;

const nearMeRow: SuggestionRow = {
  Code: 'nearme',
  Text: 'Near Me',
  Type: 'City',
  Source: 'LAT_LON',
  isNearMe: true,
  DisplayText: 'Near Me',
};

const isChoosable = ({ DisplayText, isNoResult }: SuggestionRow) => Boolean(DisplayText) && !isNoResult;

/** What a picker has found out on its way; none of it is drawn. */
const noFindings = () => ({
  text: '',
  /** Counts the questions: a text can be typed a second time while its first question is still out. */
  questions: 0,
  /** The text that the rows answer. */
  searchText: '',
  anyWhereFlag: false,
  isDestroyed: false,
  /** The origin whose default lists are on their way. */
  gathersFor: undefined as string | undefined,
  lookups: undefined as Promise<Lookups> | undefined,
});

/**
 * What a location field does: it asks for suggestions of every typed text, keeps only what answers the current one,
 * and hands the chosen row on.
 */
export function useAutoSuggest(props: SuggestLogic) {
  const home = usePickerHome();
  const [suggestions, setSuggestions] = useState<SuggestionRow[]>([]);
  const [notice, setNotice] = useState<SuggestNotice>();
  const found = useRef(noFindings()).current;
  // Answers arrive long after the drawing that asked; handlers stay the same so that rows need not be drawn again.
  const latest = useRef({ props, home, suggestions });
  latest.current = { props, home, suggestions };

  const onSuggestionsReceived = useCallback<SuggestCallback>(
    (places, text) => {
      if (text !== found.text || found.isDestroyed) return;
      const { subType: kind, field, enableNearMe } = latest.current.props;
      const rows = processSuggestions(places ?? [], { text, kind, field, anyWhereFlag: found.anyWhereFlag });
      found.searchText = places?.length ? text : '';
      setSuggestions(enableNearMe && !text ? [nearMeRow] : rows);
      setNotice(undefined);
    },
    [found],
  );

  /** Tells how the newest question stands. The message that nothing matched an older text goes. */
  const tell = useCallback((next?: SuggestNotice) => {
    setNotice(next);
    setSuggestions((shown) => (shown[0]?.isNoResult ? [] : shown));
  }, []);

  const getAutoSuggest = useCallback(
    async (text: string) => {
      const { getSuggestions, enableNearMe } = latest.current.props;
      if (!text.trim()) {
        tell();
        if (!enableNearMe) return;
        logWith('nearmeShown', text);
        await getSuggestions(text, onSuggestionsReceived);
        return;
      }
      const question = ++found.questions;
      const isCurrent = () => found.questions === question && found.text === text && !found.isDestroyed;
      let outcome: SuggestNotice | undefined = 'noMatch';
      const waiting = setTimeout(() => isCurrent() && tell('searching'), PATIENCE_MS);
      await getSuggestions(text, (places, answered) => {
        outcome = answered === undefined ? 'failed' : undefined;
        onSuggestionsReceived(places, answered);
      });
      clearTimeout(waiting);
      if (outcome && isCurrent()) tell(outcome);
    },
    [found, onSuggestionsReceived, tell],
  );

  const handleText = useCallback(
    (text: string) => {
      const { clearInputText, updateSegments, segIndex, field } = latest.current.props;
      found.text = text;
      if (!text) clearInputText?.(segIndex, field);
      updateSegments?.(segIndex, field, { Code: text, Text: text, CountoryCode: '', Timezone: '' });
      found.anyWhereFlag = ANYWHERE.test(text);
      if (found.anyWhereFlag) logWith('anywhereTyped', { text });
      void getAutoSuggest(text);
    },
    [found, getAutoSuggest],
  );

  const getLists = useCallback(() => {
    const { field, subType: kind, resentTopVal, tripType = 'ROUNDTRIP' } = latest.current.props;
    return { field, kind, resentTopVal, tripType, ...latest.current.home };
  }, []);

  /** Started once, by whatever comes first: the focus can be faster than the effect of the first drawing. */
  const getLookups = useCallback(() => (found.lookups ??= startLookups(getLists())), [found, getLists]);

  const handleDefaultSugesstion = useCallback(
    async (originCode: string) => {
      found.text = '';
      const lists = getLists();
      const { isPopularDestination, isRecentSearchAutoSuggest } = globalThis.FEATURES ?? {};
      const isAllowed =
        latest.current.props.type !== 'Flight-Status' && (lists.kind === 'air' || lists.resentTopVal);
      if (!isAllowed || !(isPopularDestination || isRecentSearchAutoSuggest)) return;
      // The focus and the press that gives it ask one after the other.
      if (found.gathersFor === originCode) return;
      found.gathersFor = originCode;
      const isFirstArrival =
        lists.kind === 'air' && lists.field === 'TO' && latest.current.props.segIndex === 0;
      const leavesFrom = isFirstArrival ? originCode : undefined;
      const rows = await getdestinationList(originCode, { ...lists, leavesFrom }, getLookups());
      // Another origin may have been chosen meanwhile.
      if (found.gathersFor !== originCode) return;
      found.gathersFor = undefined;
      if (!found.text && !found.isDestroyed && rows.length) {
        found.searchText = '';
        setSuggestions(rows);
      }
    },
    [found, getLists, getLookups],
  );

  const onSelected = useCallback(
    (row?: SuggestionRow) => {
      if (!row) return;
      const { props: current, suggestions: shown } = latest.current;
      const { segIndex, field, subType, isSameDropoffLocation } = current;
      if (subType === 'airline') {
        found.text = row.CodeName ?? '';
      } else {
        found.text = row.Text ?? '';
        setSuggestions([]);
        const record: SelectionRecord = {
          searchText: found.searchText,
          selectedLocation: row,
          firstElement: shown[0],
          segmentLable: field,
          selectionType: 'clicked',
        };
        current.captureLocationData?.(record);
        logSelectedLocation(record);
      }
      setNotice(undefined);
      current.onSelection(row, segIndex, field, undefined, subType, isSameDropoffLocation);
    },
    [found],
  );

  /** The keyboard's submit key takes the first place, unless the rows answer an older text. */
  const onEnterClick = useCallback(() => {
    if (found.searchText === found.text) onSelected(latest.current.suggestions.find(isChoosable));
  }, [found, onSelected]);

  const retry = useCallback(() => {
    tell('searching');
    void getAutoSuggest(found.text);
  }, [found, getAutoSuggest, tell]);

  const { field, focused, searchtext = '' } = props;
  useEffect(() => {
    // The input starts empty.
    if (field === focused) found.text = '';
  }, [found, field, focused]);
  useEffect(() => {
    if (field === focused) return;
    // The label shows the form's text; what was typed before is given up, and so is its answer.
    found.text = searchtext;
    setNotice(undefined);
  }, [found, field, focused, searchtext]);

  useEffect(() => {
    found.isDestroyed = false;
    void getLookups();
    return () => {
      found.isDestroyed = true;
    };
  }, [found, getLookups]);

  return {
    suggestions,
    notice,
    handleText,
    getAutoSuggest,
    handleDefaultSugesstion,
    onSelected,
    onEnterClick,
    retry,
  };
}
