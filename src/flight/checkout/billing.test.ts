import { billingToSend } from './billing';
import { billing } from './checkout.fixture';
import { validateAddress } from './payment/page/billing/billingFieldRules';
import { paymentTexts } from './paymentTexts';

test.each([
  ['12 Main St.', '12 Main St'],
  ["12 rue de l'Église", "12 rue de l'Eglise"],
  ['12 Rue de l’Église', "12 Rue de l'Eglise"],
  ['1/23 George Street', '1-23 George Street'],
  ['12½ Main St', '12 1-2 Main St'],
  ['100 5th Ave #4B', '100 5th Ave 4B'],
  ['Flat 2, 10 Downing Street', 'Flat 2 10 Downing Street'],
  ['Łódzka 7, m. 3', 'Lodzka 7 m 3'],
  ['25 Lý Thường Kiệt', '25 Ly Thuong Kiet'],
  ['......', 'Address'],
  ['ул. Мира 12', 'InvalidAddressMsg'],
  ['١٢ Main Street', 'InvalidAddressMsg'],
] as const)('the billing address "%s" is sent or refused as "%s"', (address1, taken) => {
  const texts = paymentTexts();
  const refusal = validateAddress(address1, texts);
  if (taken === 'Address' || taken === 'InvalidAddressMsg') expect(refusal).toBe(texts[taken]);
  else expect([refusal, billingToSend({ ...billing, address1 }).address1]).toEqual([undefined, taken]);
});

test.each([
  ['GB', 'sw1a1aa', 'SW1A 1AA'],
  ['CA', 'h2x 1l4', 'H2X 1L4'],
  // The form field accepts no hyphen.
  ['US', '904051234', '90405-1234'],
  ['PL', '00950', '00950'],
])('in %s the postal code %s is sent as %s', (country, postalCode, sent) => {
  expect(billingToSend({ ...billing, country, postalCode }).postalCode).toBe(sent);
});
