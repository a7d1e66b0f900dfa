import { type Dispatch, type SetStateAction, useEffect, useRef, useState } from 'react';
import { useRefresh } from '../../common/ui/mountedRoots';
import { getdestinationList, hasLists, type Lookups, startLookups } from './defaultLists';
import { logSelectedLocation, logWidgetEvent, type SelectionRecord } from './pickerEvents';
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

/** State of the request for suggestions, where the rows alone do not show it. */
export type SuggestNotice = 'searching' | 'failed' | 'noMatch';

export type SuggestLogic = {
  field: PlaceField;
  /** The field that has the focus. The picker only accepts text while that is its own field. */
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
  /** Offers recent and top places. */
  resentTopVal?: boolean;
  /** Offers the device's location while the input is empty. */
  enableNearMe?: boolean;
  captureLocationData?(record: SelectionRecord): void;
  clearInputText?(segIndex: number, field: PlaceField): void;
  /** Called with every typed text as if it were a place. */
  updateSegments?(segIndex: number, field: PlaceField, value: SuggestedPlace): void;
  /** With "Flight-Status", nothing is offered before something is typed. */
  type?: string;
  tripType?: string;
  isSameDropoffLocation?: boolean;
};

const ANYWHERE = /^(any(w(h(e(re?)?)?)?)?)+$/i;
const SEARCHING_DELAY_MS = 400;

const nearMeRow = (): SuggestionRow => ({
  Code: 'nearme',
  Text: 'Near Me',
  Type: 'City',
  Source: 'LAT_LON',
  isNearMe: true,
  DisplayText: globalThis.iLn?.WidgetResources?.NearMe,
});

const isChoosable = ({ DisplayText, isNoResult }: SuggestionRow) => Boolean(DisplayText) && !isNoResult;

/** Working state of a picker. None of it is rendered. */
const newPickerState = () => ({
  text: '',
  /** Number of requests so far. A text can be typed again while the first request for it is still pending. */
  questions: 0,
  /** The text that the current rows match. */
  searchText: '',
  anyWhereFlag: false,
  isDestroyed: false,
  /** The origin whose default lists are being loaded. */
  gathersFor: undefined as string | undefined,
  /** The origin whose default lists were last requested. */
  listsFor: '',
  lookups: undefined as Promise<Lookups> | undefined,
});

type PickerState = ReturnType<typeof newPickerState>;

/**
 * State shared by the parts of a picker. The object stays the same across renders, so that the rows are not rendered
 * again.
 */
type Picker = {
  readonly found: PickerState;
  /** Values of the latest render, for responses that arrive long after their request. */
  latest: { props: SuggestLogic; home: ReturnType<typeof usePickerHome>; suggestions: SuggestionRow[] };
  setSuggestions: Dispatch<SetStateAction<SuggestionRow[]>>;
  setNotice: Dispatch<SetStateAction<SuggestNotice | undefined>>;
};

/**
 * Creates the handlers that request suggestions for every typed text. Only responses for the current text are shown.
 */
function createTypingHandlers(picker: Picker) {
  const { found, setSuggestions, setNotice } = picker;

  const onSuggestionsReceived: SuggestCallback = (places, text) => {
    if (text !== found.text || found.isDestroyed) return;
    const { subType: kind, field, enableNearMe } = picker.latest.props;
    const rows = processSuggestions(places ?? [], { text, kind, field, anyWhereFlag: found.anyWhereFlag });
    found.searchText = places?.length ? text : '';
    setSuggestions(enableNearMe && !text ? [nearMeRow()] : rows);
    setNotice(undefined);
  };

  /** Shows the state of the latest request. Removes an earlier "no match" row and, if nothing matches, all rows. */
  function showNotice(next?: SuggestNotice): void {
    setNotice(next);
    setSuggestions((shownRows) => (next === 'noMatch' || shownRows[0]?.isNoResult ? [] : shownRows));
  }

  async function getAutoSuggest(text: string): Promise<void> {
    const { getSuggestions, enableNearMe } = picker.latest.props;
    if (!text.trim()) {
      showNotice();
      if (!enableNearMe) return;
      logWidgetEvent('nearmeShown', text);
      await getSuggestions(text, onSuggestionsReceived);
      return;
    }
    const requestNumber = ++found.questions;
    const isCurrent = () => found.questions === requestNumber && found.text === text && !found.isDestroyed;
    let outcome: SuggestNotice | undefined = 'noMatch';
    const noticeTimer = setTimeout(() => isCurrent() && showNotice('searching'), SEARCHING_DELAY_MS);
    await getSuggestions(text, (places, matchedText) => {
      outcome = matchedText === undefined ? 'failed' : undefined;
      onSuggestionsReceived(places, matchedText);
    });
    clearTimeout(noticeTimer);
    if (outcome && isCurrent()) showNotice(outcome);
  }

  return {
    getAutoSuggest,
    handleText(text: string): void {
      const { clearInputText, updateSegments, segIndex, field } = picker.latest.props;
      found.text = text;
      if (!text) clearInputText?.(segIndex, field);
      updateSegments?.(segIndex, field, { Code: text, Text: text, CountoryCode: '', Timezone: '' });
      found.anyWhereFlag = ANYWHERE.test(text);
      if (found.anyWhereFlag) logWidgetEvent('anywhereTyped', { text });
      void getAutoSuggest(text);
    },
    retry(): void {
      showNotice('searching');
      void getAutoSuggest(found.text);
    },
  };
}

/** Creates the handlers for the places that are offered before anything is typed. */
function createDefaultListHandlers(picker: Picker) {
  const { found, setSuggestions } = picker;
  const getContext = () => {
    const { props, home } = picker.latest;
    const { field, subType: kind, resentTopVal, tripType = 'ROUNDTRIP' } = props;
    return { field, kind, resentTopVal, tripType, ...home };
  };
  /** Loads the data only once. The focus event can come before the effect of the first render. */
  const getLookups = () => (found.lookups ??= startLookups(getContext()));

  async function handleDefaultSugesstion(originCode: string): Promise<void> {
    found.text = '';
    const context = getContext();
    const { type, segIndex } = picker.latest.props;
    if (!hasLists(context, type)) return;
    // A press on the input calls this function twice: directly, and through the focus event.
    if (found.gathersFor === originCode) return;
    found.gathersFor = originCode;
    found.listsFor = originCode;
    const isFirstArrival = context.kind === 'air' && context.field === 'TO' && segIndex === 0;
    const leavesFrom = isFirstArrival ? originCode : undefined;
    const rows = await getdestinationList(originCode, { ...context, leavesFrom }, getLookups());
    // Another origin may have been chosen meanwhile.
    if (found.gathersFor !== originCode) return;
    found.gathersFor = undefined;
    if (!found.text && !found.isDestroyed && rows.length) {
      found.searchText = '';
      setSuggestions(rows);
    }
  }
  return { getLookups, handleDefaultSugesstion };
}

function createSelectionHandlers(picker: Picker) {
  const { found, setSuggestions, setNotice } = picker;
  function onSelected(row?: SuggestionRow): void {
    if (!row) return;
    const { props: current, suggestions: shownRows } = picker.latest;
    const { segIndex, field, subType, isSameDropoffLocation } = current;
    if (subType === 'airline') {
      found.text = row.CodeName ?? '';
    } else {
      found.text = row.Text ?? '';
      setSuggestions([]);
      const record: SelectionRecord = {
        searchText: found.searchText,
        selectedLocation: row,
        firstElement: shownRows[0],
        segmentLable: field,
        selectionType: 'clicked',
      };
      current.captureLocationData?.(record);
      logSelectedLocation(record);
    }
    setNotice(undefined);
    current.onSelection(row, segIndex, field, undefined, subType, isSameDropoffLocation);
  }
  /** Chooses the first place when the keyboard's submit key is pressed, unless the rows belong to an earlier text. */
  function onEnterClick(): void {
    if (found.searchText === found.text) onSelected(picker.latest.suggestions.find(isChoosable));
  }
  return { onSelected, onEnterClick };
}

/** Requests the rows again when the language changes, because rows and headers contain translated text. */
function useLanguageChange(reload: () => void): void {
  useRefresh();
  const loadedCulture = useRef(globalThis.culture);
  useEffect(() => {
    if (loadedCulture.current === globalThis.culture) return;
    loadedCulture.current = globalThis.culture;
    reload();
  });
}

export function useAutoSuggest(props: SuggestLogic) {
  const home = usePickerHome();
  const [suggestions, setSuggestions] = useState<SuggestionRow[]>([]);
  const [notice, setNotice] = useState<SuggestNotice>();
  const [{ picker, getLookups, ...handlers }] = useState(() => {
    const shared: Picker = {
      found: newPickerState(),
      latest: { props, home, suggestions },
      setSuggestions,
      setNotice,
    };
    return {
      picker: shared,
      ...createTypingHandlers(shared),
      ...createDefaultListHandlers(shared),
      ...createSelectionHandlers(shared),
    };
  });
  picker.latest = { props, home, suggestions };
  const { found } = picker;

  const { field, focused, searchtext = '' } = props;
  useEffect(() => {
    // The input starts empty.
    if (field === focused) found.text = '';
  }, [found, field, focused]);
  useEffect(() => {
    if (field === focused) return;
    // The label shows the text in the form. The typed text is dropped, and so is the response to it.
    found.text = searchtext;
    setNotice(undefined);
  }, [found, field, focused, searchtext]);

  const { getAutoSuggest, handleDefaultSugesstion } = handlers;
  useLanguageChange(() => {
    if (!suggestions.length) return;
    void (found.text ? getAutoSuggest(found.text) : handleDefaultSugesstion(found.listsFor));
  });

  useEffect(() => {
    found.isDestroyed = false;
    void getLookups();
    return () => {
      found.isDestroyed = true;
    };
  }, [found, getLookups]);

  return { suggestions, notice, ...handlers };
}
