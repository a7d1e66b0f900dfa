import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { mockTripsApp } from '../../../../test/mockTripsApp';
import { CarListingWebView } from './CarListingWebView';
import { HotelCheckoutWebView } from './HotelCheckoutWebView';
import { HotelListingWebView } from './HotelListingWebView';
import { VisaRequirementWebView } from './VisaRequirementWebView';

jest.mock('../../../platform/WebPage', () => {
  const { View } = jest.requireActual('react-native');
  return { WebPage: View };
});

beforeEach(() => {
  mockTripsApp();
  globalThis.DOMAIN = 'https://m.zentaro.example';
});

const site = 'https://www.zentaro.example/remotesearch?t=tripattach';
const hotel = {
  engineId: 5,
  vqId: 'v',
  code: 'a+b',
  searchCacheKey: 'x%3D1',
  airportCityCode: 'PAR',
  ptid: 7,
};

test.each<[string, ComponentType<never>, object, string]>([
  [
    'car-listing-webview',
    CarListingWebView,
    { guid: 'G' },
    `${site}&flow=car&page=list&guid=G&VqAffiliate=&VqSub=&Source=self_serve`,
  ],
  [
    'hotel-listing-webview',
    HotelListingWebView,
    { guid: 'G&t=x' },
    `${site}&flow=hotel&page=list&guid=G%26t%3Dx&VqAffiliate=&VqSub=&Source=self_serve`,
  ],
  [
    'hotel-checkout-webview',
    HotelCheckoutWebView,
    { ...hotel, guid: 'G' },
    `${site}&flow=hotel&page=detail&guid=G&engineId=5&code=a%2Bb&vqId=v&searchCacheKey=x%3D1&suppliers=&vqAffiliate=&vqSubAffiliate=&source=self_serve&airportCityCode=PAR&pguid=G&ptid=7`,
  ],
])('%s opens with the data of the booking', (id, Screen, params, address) => {
  const outside: string[] = [];
  globalThis.openLink = (link) => void outside.push(link);
  const View = Screen as ComponentType<{ route: object }>;
  render(<View route={{ params }} />);
  const page = screen.getByTestId(id);
  expect(page.props.source.uri).toBe(address);
  for (const data of ['x', '{"msg":"title"}', '{"msg":"open"}'])
    fireEvent(page, 'message', { nativeEvent: { data } });
  expect(outside).toEqual([address]);
});

test.each([
  [92, 'zentaro'],
  [95, 'halvora'],
])('on portal %s, the visa page gets the affiliate id %s', (portal, affiliate) => {
  const before = globalThis.PORTAL_ID;
  globalThis.PORTAL_ID = portal as never;
  render(
    <VisaRequirementWebView route={{ params: { passportIssuingCountry: 'US', destinationCountry: 'IN' } }} />,
  );
  const { uri } = screen.getByTestId('visa-requirement-webview').props.source;
  globalThis.PORTAL_ID = before;
  expect(uri).toMatch(new RegExp(`/explore/US/IN\\?affiliateId=${affiliate}&language=en-US$`));
});
