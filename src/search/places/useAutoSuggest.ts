import { type Dispatch, type SetStateAction, useEffect, useRef, useState } from 'react';
import { useRefresh } from '../../common/mountedRoots';
import { getdestinationList, hasLists, type Lookups, startLookups } from './defaultLists';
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

const nearMeRow = (): SuggestionRow => ({
  Code: 'nearme',
  Text: 'Near Me',
  Type: 'City',
  Source: 'LAT_LON',
  isNearMe: true,
  DisplayText: globalThis.iLn?.WidgetResources?.NearMe,
});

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
  /** The origin whose default lists were last asked for. */
  listsFor: '',
  lookups: undefined as Promise<Lookups> | undefined,
});

type Findings = ReturnType<typeof noFindings>;

/** What the parts of a picker share. It is the same record at each draw, so that rows need not be drawn again. */
type Picker = {
  readonly found: Findings;
  /** Answers arrive long after the drawing that asked. */
  latest: { props: SuggestLogic; home: ReturnType<typeof usePickerHome>; suggestions: SuggestionRow[] };
  setSuggestions: Dispatch<SetStateAction<SuggestionRow[]>>;
  setNotice: Dispatch<SetStateAction<SuggestNotice | undefined>>;
};

/** Asks about every typed text, and keeps only what answers the current one. */
function createQuestions(picker: Picker) {
  const { found, setSuggestions, setNotice } = picker;

  const onSuggestionsReceived: SuggestCallback = (places, text) => {
    if (text !== found.text || found.isDestroyed) return;
    const { subType: kind, field, enableNearMe } = picker.latest.props;
    const rows = processSuggestions(places ?? [], { text, kind, field, anyWhereFlag: found.anyWhereFlag });
    found.searchText = places?.length ? text : '';
    setSuggestions(enableNearMe && !text ? [nearMeRow()] : rows);
    setNotice(undefined);
  };

  /** Tells how the newest question stands. Where nothing matches, the rows of an older text go, and so does its message. */
  function tell(next?: SuggestNotice): void {
    setNotice(next);
    setSuggestions((shown) => (next === 'noMatch' || shown[0]?.isNoResult ? [] : shown));
  }

  async function getAutoSuggest(text: string): Promise<void> {
    const { getSuggestions, enableNearMe } = picker.latest.props;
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
  }

  return {
    getAutoSuggest,
    handleText(text: string): void {
      const { clearInputText, updateSegments, segIndex, field } = picker.latest.props;
      found.text = text;
      if (!text) clearInputText?.(segIndex, field);
      updateSegments?.(segIndex, field, { Code: text, Text: text, CountoryCode: '', Timezone: '' });
      found.anyWhereFlag = ANYWHERE.test(text);
      if (found.anyWhereFlag) logWith('anywhereTyped', { text });
      void getAutoSuggest(text);
    },
    retry(): void {
      tell('searching');
      void getAutoSuggest(found.text);
    },
  };
}

/** The places that are offered before anything is typed. */
function createDefaults(picker: Picker) {
  const { found, setSuggestions } = picker;
  const getLists = () => {
    const { props, home } = picker.latest;
    const { field, subType: kind, resentTopVal, tripType = 'ROUNDTRIP' } = props;
    return { field, kind, resentTopVal, tripType, ...home };
  };
  /** Started once, by whatever comes first: the focus can be faster than the effect of the first drawing. */
  const getLookups = () => (found.lookups ??= startLookups(getLists()));

  async function handleDefaultSugesstion(originCode: string): Promise<void> {
    found.text = '';
    const lists = getLists();
    const { type, segIndex } = picker.latest.props;
    if (!hasLists(lists, type)) return;
    // The focus and the press that gives it ask one after the other.
    if (found.gathersFor === originCode) return;
    found.gathersFor = originCode;
    found.listsFor = originCode;
    const isFirstArrival = lists.kind === 'air' && lists.field === 'TO' && segIndex === 0;
    const leavesFrom = isFirstArrival ? originCode : undefined;
    const rows = await getdestinationList(originCode, { ...lists, leavesFrom }, getLookups());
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

/** Hands the chosen row on. */
function createChoice(picker: Picker) {
  const { found, setSuggestions, setNotice } = picker;
  function onSelected(row?: SuggestionRow): void {
    if (!row) return;
    const { props: current, suggestions: shown } = picker.latest;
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
  }
  /** The keyboard's submit key takes the first place, unless the rows answer an older text. */
  function onEnterClick(): void {
    if (found.searchText === found.text) onSelected(picker.latest.suggestions.find(isChoosable));
  }
  return { onSelected, onEnterClick };
}

/** The rows and the lines above them came as texts: another language asks for them again. */
function useLanguage(askAgain: () => void): void {
  useRefresh();
  const askedIn = useRef(globalThis.culture);
  useEffect(() => {
    if (askedIn.current === globalThis.culture) return;
    askedIn.current = globalThis.culture;
    askAgain();
  });
}

/** What a location field does, from the first letter to the chosen place. */
export function useAutoSuggest(props: SuggestLogic) {
  const home = usePickerHome();
  const [suggestions, setSuggestions] = useState<SuggestionRow[]>([]);
  const [notice, setNotice] = useState<SuggestNotice>();
  const [{ picker, getLookups, ...handlers }] = useState(() => {
    const shared: Picker = {
      found: noFindings(),
      latest: { props, home, suggestions },
      setSuggestions,
      setNotice,
    };
    return {
      picker: shared,
      ...createQuestions(shared),
      ...createDefaults(shared),
      ...createChoice(shared),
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
    // The label shows the form's text; what was typed before is given up, and so is its answer.
    found.text = searchtext;
    setNotice(undefined);
  }, [found, field, focused, searchtext]);

  const { getAutoSuggest, handleDefaultSugesstion } = handlers;
  useLanguage(() => {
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
