import { createHttpClient } from '../../common/http/createHttpClient';
import { describeFailure, logFailure } from '../../common/safeLog';
import type { EventRecord } from '../../platform/globals';
import { analyticsEvents } from './flightEvents';
import { addAttribute, logEvent, quietly } from './logEvent';
import { PROFILE_TIMEOUT_MS, profileHeaders } from './profileClient';

type NoteEntry = {
  Data: Record<string, unknown>;
  PersonalInfo?: { Email: string; Dob: string };
  SaveOn: string;
  ArgsLabel: string;
  ArgsCategory: string;
  Locale: string;
  MetaData: { ContentType: string };
};

/** A note about a visitor's search or unfinished booking, as the profile service stores it. */
export type PersonNote = {
  NoteArgs: NoteEntry[];
  PersonGuid: string | null;
  NoteCategory: string;
  /** The anonymous id of the visitor. */
  Id: string | null;
  RecordMigrated: false;
  NegativeId?: string;
  Service?: string;
};

declare global {
  /** True once `postPersonNotesV2` has been called with a note. */
  var personnoteapicalled: boolean | undefined;
}

/** Reports to the experiment SDK whether notes are delivered, if the remote settings ask for it. */
export function reportNote(name: string, values: Record<string, unknown>): void {
  if (globalThis.torvikSetting?.VersionSettings?.Codes?.includes('note_log')) {
    quietly(() => globalThis.Ombrix?.logEvent?.(name, values));
  }
}

export function reportMissingNote(version: string): void {
  addAttribute('noteapi', version);
  logEvent(analyticsEvents.NoteApiPayloadNull);
}

type Version = 'v1' | 'v2';
export const callNames: Record<Version, string> = { v1: 'person note api', v2: 'person note api v2' };
export const V2_HEADERS = { datatype: 'json', 'x-debug': 'false' };

export const sendNote = (address: string, note: PersonNote, headers?: Record<string, string>) =>
  createHttpClient({}).post(address, note, {
    timeout: PROFILE_TIMEOUT_MS,
    headers: { ...headers, ...profileHeaders() },
  });

/** Posts a note once, without retrying. What is reported afterwards depends on the version of the service. */
async function postNote(
  version: Version,
  note: PersonNote,
  ids: Record<string, unknown>,
  onAnswer?: (status: number) => void,
  onFailure?: (message: string) => void,
): Promise<void> {
  try {
    const { ProfileUrl } = globalThis.torvikSetting.ProfileSettings;
    if (!ProfileUrl) return;
    const [entry] = note.NoteArgs;
    reportNote(`personnote_${version}_called`, {
      ...ids,
      notecategory: note.NoteCategory,
      noteargs: entry?.ArgsCategory,
      notelabel: entry?.ArgsLabel,
    });
    const address = `${ProfileUrl}PublicApi/${version.toUpperCase()}/PersonNote`;
    const { status } = await sendNote(address, note, version === 'v2' ? V2_HEADERS : undefined);
    reportNote(`personnote_${version}_success`, { statuscode: status });
    onAnswer?.(status);
  } catch (error) {
    const { message, status } = describeFailure(error);
    onFailure?.(message);
    reportNote(`personnote_${version}_failed`, { status, message });
    logFailure(`Exception in ${callNames[version]}`, error);
  }
}

export async function postPersonNotesV2(note?: PersonNote | null): Promise<void> {
  if (!note) return reportMissingNote('v2');
  const report = (event: EventRecord, more?: Record<string, unknown>) =>
    logEvent({ ...event, Value: { ...more, PersonGuid: note.PersonGuid, uid: note.Id } });

  if (!globalThis.personnoteapicalled) report(analyticsEvents.PersonNoteApiCalled);
  globalThis.personnoteapicalled = true;
  await postNote(
    'v2',
    note,
    {},
    (status) =>
      status === 200
        ? report(analyticsEvents.PersonNoteApiSuccess)
        : report(analyticsEvents.PersonNoteApiFailed, { responsecode: status }),
    (message) => report(analyticsEvents.PersonNoteApiFailed, { Exception: message }),
  );
}

export async function postPersonNotes(note?: PersonNote | null): Promise<void> {
  if (!note) return reportMissingNote('v1');
  await postNote('v1', note, { notepguid: note.PersonGuid || 'NA', noteid: note.Id || 'NA' });
}
