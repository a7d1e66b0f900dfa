import { render, screen } from '@testing-library/react-native';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import { ReceiptBillingDetails } from './ReceiptBillingDetails';

const sheet = { flowType: FlowType.AIR, showDisclaimer: true, openTaxesAndFeesDisclaimer: () => {} };

test.each([
  ['names the total', { priceLines: [{ type: 'adult', amount: 80 }], totalPrice: 80 }, /make \$80\.00\./],
  ['is left out without an invoice', undefined, undefined],
])('what was paid for %s', (_, invoice, note) => {
  const tripDetails = { bookings: [{ flowType: FlowType.AIR, data: { invoice } }] };
  render(<ReceiptBillingDetails tripDetails={tripDetails} {...sheet} />);
  if (note) expect(screen.getByTestId('receipt-billing-details')).toHaveTextContent(note);
  else expect(screen.toJSON()).toBeNull();
});
