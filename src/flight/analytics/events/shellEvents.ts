import { event } from './event';

/** Events that do not belong to a single page. */
export const shellEvents = {
  NoteApiPayloadNull: event('', 'noteapipayload_null'),
  seniorsNumber: event('seniorsNumber', 'error', ''),

  pageViewEvent: event('air', 'page_view', ''),
  errorBoundary: event('air', 'error_boundary', ''),

  sessiontimeout: event('air_session', 'session_timeout'),

  fareAlertCreate: event('session_timeout_popup', 'fare_alert_create', ''),
  NewfareAlertSignupsWithLoggedIn: event('session_timeout_popup', 'newfare_alert_signups_with_logged_in', ''),
  NewfareAlertSignupsWithoutLoggedIn: event(
    'session_timeout_popup',
    'newfare_alert_signups_without_logged_in',
    '',
  ),

  PersonNoteApiCalled: event('noteapi', 'person_note_api_called', ''),
  PersonNoteApiSuccess: event('noteapi', 'person_note_api_success', ''),
  PersonNoteApiFailed: event('noteapi', 'person_note_api_failed', ''),
};
