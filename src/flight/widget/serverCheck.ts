import { logEvent } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';
import type { FlightSearchDetails } from '../../search/form/flightForm';
import { saveSearch } from '../../search/links/handOff';
import { sendHotjarEvent } from '../analytics/pageAnalytics';
import { isUMNRSearch } from '../webcommon/childrenAlone';
import { TrackGACommonEvent } from '../webcommon/createGtmSnippets';
import type { SearchingWidget } from './flightWidgetTypes';

/** Response of a server that validates a search before it starts. */
export type ServerCheck = { data: { Errors?: string[] | null; SID?: string | number } };

/** Reports a search for children who travel alone to the session recording and the tag manager. */
export function postValidationWidgetSetupForUMNR({ travelers }: FlightSearchDetails): void {
  sendHotjarEvent('Search-UMNR');
  const children = travelers.childAge?.length ?? 0;
  TrackGACommonEvent('Flight_Widget', 'UMNR_Domestic_Search');
  if (children === 1 || children === 2) {
    TrackGACommonEvent('Flight_Widget', `UMNR_Domestic_Search_For_${children}_Pax`);
  }
}

/** Opens the results of the search that the server has started, or shows the server's error messages. */
export function handleServerCheck(
  widget: SearchingWidget,
  { data }: ServerCheck,
  form: FlightSearchDetails,
): void {
  if (data.Errors?.length) {
    widget.showMessages({ initiateSearch: false, errors: data.Errors, travelersError: [] });
    return;
  }
  const { hideWidget, history } = widget.props;
  hideWidget?.(false);
  logEvent(widgetEvents.flightWidgetValidationSuccessful);
  TrackGACommonEvent('Flight_Widget', 'Search_Started');
  if (isUMNRSearch(form) && form.isDomesticSearch) postValidationWidgetSetupForUMNR(form);
  history?.push({ pathname: '/air/listing', search: `sid=${data.SID}` });
  saveSearch(form);
}
