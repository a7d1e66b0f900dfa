import { logFailure } from '../../common/safeLog';
import type { FlightThunk } from '../store';
import type { CallBackForm } from './abandonment';
import { logEvent } from './logEvent';
import { callNames, type PersonNote, reportMissingNote, sendNote, V2_HEADERS } from './personNotes';
import { profileApiClient } from './profileClient';
import { upgradedTrips } from './recentSearchNotes';
import { buildSearchNote, readVisitor } from './searchNote';
import { analyticsEvents } from './siteFlightEvents';

const CALL_REASONS: Record<string, number> = { 'New Booking': 1, 'Existing Booking': 2 };

/** Asks the agency to call back about the current search. */
export const callBackcallNoteAPI =
  (form: CallBackForm, done?: (outcome: 'success') => void): FlightThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    let note: PersonNote | undefined;
    try {
      const visitor = await readVisitor();
      // Unlike notes about searches, a call-back request is also sent if the visitor's only id consists of zeros.
      if (!visitor.anonymousId && !visitor.personGuid) return;
      const state = getState();
      const { listing } = state.airListing;
      note = await buildSearchNote({
        visitor,
        context: state.airContext,
        criteria: (listing.criteria ?? state.airPayment.payment.criteria)!,
        noteCategory: 'newcallbacklisting',
        label: 'ztr-callback-listing',
        category: 'callback-request',
        locale: 'en-US',
        cheapestFare: '',
        contractDetail: { trips: upgradedTrips(state, 'callBackcallNoteAPI') },
        pageReferrer: `${globalThis.URL_PREFIX}/air/listing?${listing.deeplink}`,
        missingScore: '0',
        request: {
          CallPhone: form.CallPhone,
          CountryCode: String(Number.parseInt(form.CountryCode, 10)),
          ReasonForCall: CALL_REASONS[form.ReasonForCall] ?? '',
        },
      });
    } catch (error) {
      logFailure('Failed to prepare the call-back request', error);
    }
    await postPersonNotesCallBack(note, done);
  };

export async function postPersonNote(note?: PersonNote | null): Promise<void> {
  if (!note) return reportMissingNote('v1');
  await profileApiClient.post({ name: 'profileApi', url: '/PublicApi/V1/PersonNote' }, note);
}

export async function postPersonNotesCallBack(
  note?: PersonNote | null,
  done?: (outcome: 'success') => void,
): Promise<void> {
  if (!note) return;
  try {
    const address = `${globalThis.URL_PREFIX}/profiles/PublicApi/V2/PersonNote/CallBack`;
    const { status } = await sendNote(address, note, V2_HEADERS);
    if (status !== 200) return;
    done?.('success');
    logEvent({
      ...analyticsEvents.CallBackBoxListing,
      Label: 'request_success_message_displayed',
      Value: {},
    });
  } catch (error) {
    logFailure(`Exception in ${callNames.v2}`, error);
  }
}
