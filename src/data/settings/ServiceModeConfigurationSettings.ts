import { SITE } from './ProfileSettings';

export const ServiceModeConfigurationSettings = {
  /** Where a traveller whose card was declined pays with another; "{guid}" stands for the booking. */
  ccdUrl: `${SITE}/ccdv1/?guid={guid}`,
  /** The Trips screens report to page analytics too. */
  EnableGAEventsLogging: true,
  /** Extra bags cost a service fee each. */
  EnableBaggageFeePerBaggage: true,
  /** The strip of an opened booking tells of a schedule change by its scenario. */
  EnableScheduleChangeMessaging: true,
};
