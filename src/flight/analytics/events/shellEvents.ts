import { event } from './event';

/** What belongs to no single page. */
export const shellEvents = {
  // Single events of the pages
  NoteApiPayloadNull: event('', 'noteapipayload_null'),
  seniorsNumber: event('seniorsNumber', 'error', ''),

  // Routing and errors
  pageViewEvent: event('air', 'page_view', ''),
  errorBoundary: event('air', 'error_boundary', ''),

  // HTTP layer
  sessiontimeout: event('air_session', 'session_timeout'),

  // Session time-out pop-up
  fareAlertCreate: event('session_timeout_popup', 'fare_alert_create', ''),
  NewfareAlertSignupsWithLoggedIn: event('session_timeout_popup', 'newfare_alert_signups_with_logged_in', ''),
  NewfareAlertSignupsWithoutLoggedIn: event(
    'session_timeout_popup',
    'newfare_alert_signups_without_logged_in',
    '',
  ),

  // Customer notes
  PersonNoteApiCalled: event('noteapi', 'person_note_api_called', ''),
  PersonNoteApiSuccess: event('noteapi', 'person_note_api_success', ''),
  PersonNoteApiFailed: event('noteapi', 'person_note_api_failed', ''),
};
