import { airStorage } from '../config/airStorage';
import type { FlightState } from '../store';
import type { BillingInfo, Traveler } from '../store/payment/records';
import { analyticsEvents } from './flightEvents';
import { logEvent } from './logEvent';

/** Contact details for an abandoned checkout, as far as they were entered. */
export type AbandonedContact = {
  FirstName: string;
  LastName: string;
  BirthDate: string;
  Gender: string;
  Email: string;
  IsDealAlert: boolean;
  BillingPhone: string;
  State: string;
  Country: string;
  City: string;
  PostalCode: string;
  CountryIsdCode: string;
};

type Contact = Partial<{ [Field in keyof AbandonedContact]: AbandonedContact[Field] | null }>;

/**
 * The latest change in a form. `kind` names the changed field, if the page reports it. `value` is its new value or, on
 * some pages, the whole form.
 */
export type FormChange = {
  page: string;
  value?: unknown;
  kind?: string;
  form?: { travelers?: Partial<Traveler>[]; billingInfo?: Partial<BillingInfo> };
};

/** Values of the contact form that is shown over the review page. */
type CapturedContact = {
  countriesCodeList: { value: string; code: string }[];
  countryIsdCode: string;
  phone: string;
  email: string;
};

const emptyContact: AbandonedContact = {
  FirstName: '',
  LastName: '',
  BirthDate: '',
  Gender: '',
  Email: '',
  IsDealAlert: false,
  BillingPhone: '',
  State: '',
  Country: '',
  City: '',
  PostalCode: '',
  CountryIsdCode: '',
};

function genderName(gender?: string | number): string {
  if (!gender) return '';
  return Number(gender) === 1 ? 'Male' : 'Female';
}

const ofTraveler = (traveler?: Partial<Traveler>): Contact => ({
  FirstName: traveler?.FirstName,
  LastName: traveler?.LastName,
  BirthDate: traveler?.BirthDate,
  Gender: genderName(traveler?.Gender),
  Email: traveler?.Email,
  IsDealAlert: traveler?.IsDealAlert,
});

const ofBilling = (billing?: Partial<BillingInfo> | null): Contact => ({
  BillingPhone: billing?.billingPhone,
  State: billing?.state,
  Country: billing?.country,
  City: billing?.city,
  PostalCode: billing?.postalCode,
});

/**
 * Returns the billing details of the selected payment method. For saved cards, these are of the card that was just
 * chosen or, without one, of the last card marked as default.
 */
function ofPaymentMethod({ airPayment }: FlightState, { value, kind }: FormChange): Contact {
  const { selectedPaymentMethod, profileCreditCardList, billingInfo } = airPayment.paymentMethods;
  if (selectedPaymentMethod !== 'savecard') return ofBilling(billingInfo);
  const chosen = kind === 'selectedCardIndex' ? profileCreditCardList?.[Number(value)] : undefined;
  const card = chosen ?? profileCreditCardList?.findLast(({ IsDefault }) => IsDefault);
  return {
    BillingPhone: card?.BillingPhone,
    State: card?.State,
    Country: card?.Country,
    City: card?.City,
    PostalCode: card?.PostalCode,
  };
}

async function ofBookPage(billing: Partial<BillingInfo>): Promise<Contact> {
  const stored = await airStorage.getDataFromLocalStorage<Partial<BillingInfo>>('billingDetails');
  const CountryIsdCode = billing.countryIsdCode || stored?.countryIsdCode;
  logEvent({
    ...analyticsEvents.PersonNoteApiCalledOnPhone,
    Value: { countryIsdCode: CountryIsdCode, country: billing.country },
  });
  return {
    ...ofBilling(billing),
    BillingPhone: billing.billingPhone || stored?.billingPhone,
    Email: billing.email || stored?.email,
    CountryIsdCode,
  };
}

function ofCapture({ countriesCodeList, countryIsdCode, phone, email }: CapturedContact): Contact {
  const country = countriesCodeList.find(({ value }) => value === countryIsdCode);
  return { Country: country?.value, CountryIsdCode: country?.code, BillingPhone: phone, Email: email };
}

async function ofChange({ page, value, kind, form }: FormChange): Promise<Contact> {
  if (!value) return {};
  switch (page) {
    case 'air/pax':
      return { ...ofTraveler(form!.travelers![0]), Email: String(value) };
    case 'air/payment':
    case 'air/review': {
      if (!kind || kind === 'selectedCardIndex') return {};
      const billing = form!.billingInfo!;
      return {
        ...ofBilling(billing),
        Email: kind === 'email' ? String(value) : billing.email,
        ...(kind === 'phone' && { BillingPhone: String(value) }),
      };
    }
    case 'air/book':
      return ofBookPage(value);
    case 'air/reviewCapturePax':
      return ofCapture(value as CapturedContact);
    default:
      return {};
  }
}

/** Combines the first traveller, the payment method and the latest change. Later values override earlier ones. */
export async function readAbandonedContact(
  state: FlightState,
  change: FormChange,
): Promise<AbandonedContact> {
  const sources = [
    ofTraveler(state.airPayment.travelerData.travelerList?.[0]),
    ofPaymentMethod(state, change),
    await ofChange(change),
  ];
  const filledFields = sources.flatMap((source) => Object.entries(source).filter(([, value]) => value));
  return { ...emptyContact, ...Object.fromEntries(filledFields) };
}
