/** The fields of a traveller's checkout record that a booked trip needs. */
export type Pax = {
  Order: number;
  Type: string;
  FirstName: string;
  MiddleName?: string;
  LastName: string;
  Gender?: string | number;
  Email?: string;
  PassportDetails?: {
    Number?: string;
    IssueDate?: string;
    ExpiryDate?: string;
    IssueCountry?: string;
  } | null;
  FrequentFlyerDetails?: {
    MealPreference?: string;
    SpecialRequest?: string;
    frequentFlyerNumbers?: { Airline: string; FrequentFlyerNumber: string }[];
  } | null;
};

const pax = (Order: number, Type: string, FirstName: string, Gender: string): Pax => ({
  Order,
  Type,
  FirstName,
  MiddleName: '',
  LastName: 'Rivera',
  Gender,
});

/**
 * The one traveller here with frequent flyer details: a meal preference and a number.
 */
const sam: Pax = {
  ...pax(0, 'ADULT', 'Sam', '1'),
  FrequentFlyerDetails: {
    MealPreference: 'VGML',
    SpecialRequest: '',
    frequentFlyerNumbers: [{ Airline: 'BA', FrequentFlyerNumber: '40817263' }],
  },
};
const ana = pax(1, 'ADULT', 'Ana', '2');

/**
 * Order equals the position in the array. The sample purchases rely on this, as they number
 * travellers by index. The lap infant stands last, so the seated travellers are 0 and 1.
 */
export const parties = {
  one: [sam],
  two: [sam, ana],
  family: [sam, ana, pax(2, 'INFANTINLAP', 'Leo', '1')],
};

/**
 * Needs nothing but the Type, so other traveller records can be tested too. Types other than a lap
 * infant count as seated.
 */
export const isSeated = ({ Type }: Pick<Pax, 'Type'>) => Type !== 'INFANTINLAP';
