/*
 * Requests flight deals and turns a single deal into a filled search form. The request goes to the
 * caller's address or to one built from the page's settings. The conversion starts from the form's
 * initial state and replaces the legs, the domestic flag and one widget setting, so the rest, such
 * as the trip type, keeps its initial value.
 */
import cloneDeep from 'lodash/cloneDeep';
import { createHttpClient } from '../../common/http/createHttpClient';
import { withServiceOrigin } from '../../common/tables/addresses';
import { readDate, toStamp } from '../../common/time/dates';
import { SITE } from '../../data/settings/ProfileSettings';
import flightSearchDetailsInitialState from '../store/searchForm';
import { ANY_TIME } from '../store/searchForm/segments';
import type { FlightSearchDetails, Segment } from '../store/types';

export type GeoDeal = {
  OriginAirportCode: string;
  OriginCityName: string;
  OriginCountryName: string;
  OriginCountryCode: string;
  DestAirportCode: string;
  DestCityName: string;
  DestCountryName: string;
  DestCountryCode: string;
  LiveFromDate: string;
  LiveToDate: string;
};

/**
 * The key is read at each call, so `torvikSetting` must be set before the first request, not
 * before this module loads.
 */
const geoDealsAddress = () =>
  withServiceOrigin(
    `${SITE}/fapi/dmsqservice/GeoDeals.svc/json/${globalThis.torvikSetting.ApplicationSettings.GeoDealsKey}/AirportCode/ROUNDTRIP/Zentaro`,
  );

/**
 * An empty address also falls back to the default one.
 */
export const getGeoDealsDataFromAPI = (address?: string) =>
  createHttpClient({}).get(address || geoDealsAddress());

export function createSearchObject(deal: GeoDeal): FlightSearchDetails {
  // The deep copy keeps later changes to the result's nested objects out of the shared initial
  // state.
  const form = cloneDeep(flightSearchDetailsInitialState.flightSearchDetails);
  const from = {
    code: deal.OriginAirportCode,
    text: `${deal.OriginAirportCode} - ${deal.OriginCityName}, ${deal.OriginCountryName}`,
    country: deal.OriginCountryCode,
  };
  const to = {
    code: deal.DestAirportCode,
    text: `${deal.DestAirportCode} - ${deal.DestCityName}, ${deal.DestCountryName}`,
    country: deal.DestCountryCode,
  };
  const leg = (origin: typeof from, destination: typeof from, day: string): Segment => ({
    origin: origin.code,
    originText: origin.text,
    originCountoryCode: origin.country,
    destination: destination.code,
    destinationText: destination.text,
    destinationCountoryCode: destination.country,
    date: toStamp(readDate(day)),
    departureTime: ANY_TIME,
  });
  // Both codes must be known: CA to FR gives true, but CA to an empty code gives false and leaves
  // the form's flag as it was.
  const isOutsideUS = Boolean(from.country && to.country) && from.country !== 'US' && to.country !== 'US';
  return {
    ...form,
    segments: [leg(from, to, deal.LiveFromDate), leg(to, from, deal.LiveToDate)],
    isDomesticSearch: !isOutsideUS && form.isDomesticSearch,
    enableSearchWidgetUMNR: globalThis.torvikSetting?.ApplicationSettings?.EnableSearchWidgetUMNR,
  };
}

export const deals = { getGeoDealsDataFromAPI, createSearchObject };
