import { render, screen } from '@testing-library/react-native';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import type { TabProps } from '../detailsRecords';
import { TaxiDetailsTabView } from './TaxiDetailsTabView';

test('the price of a ride paid in US dollars is converted to Canadian dollars', () => {
  const currencies = [
    { code: 'USD', symbol: '$', ratio: 1 },
    { code: 'CAD', symbol: 'C$', ratio: 1.37 },
  ];
  const selectedCurrency = { code: 'CAD', symbol: 'C$', ratio: 1 };
  const { PORTAL_ID, appSettings } = globalThis;
  Object.assign(globalThis, { PORTAL_ID: 93, appSettings: { currencies, selectedCurrency } });
  const data = { priceDetails: { priceTotal: 48 } };
  const confirmationTrip = { bookings: [{ flowType: FlowType.AIRPORT_TRANSFER, data }] };
  render(<TaxiDetailsTabView {...({ confirmationTrip } as TabProps)} />);
  Object.assign(globalThis, { PORTAL_ID, appSettings });
  expect(screen.getByText(/C\$65\.76/)).toBeTruthy();
});
