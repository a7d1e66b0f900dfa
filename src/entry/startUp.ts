import { updateCulture, updatePortal } from '../flight/config/startup';

// Start-up leaves a portal and a culture alone that the host had chosen before. What follows from that choice,
// addresses, settings and texts, is selected here unless the host brought it along too.
if (!globalThis.torvikSetting || !globalThis.URL_PREFIX) updatePortal(globalThis.PORTAL_ID);
if (!globalThis.iLn) updateCulture(globalThis.culture);
