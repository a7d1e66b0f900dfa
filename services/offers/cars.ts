/*
 * Computes the rental cars that go with a contract, priced for the time between its flights and in
 * the portal's currency. Nothing is stored: the offers are built anew on each call from the
 * contract, and a car is found again by its id in a fresh list.
 */
import { currencyOf } from '../data/currencies';
import { cents } from '../money';
import { seeded } from '../seeded';
import type { Contract } from './contract';

const models = [
  { type: 'Economy', name: 'Mitsubishi Mirage or similar', seats: 4, bags: 1, daily: 34 },
  { type: 'Compact', name: 'Nissan Versa or similar', seats: 5, bags: 2, daily: 39 },
  { type: 'Midsize', name: 'Hyundai Elantra or similar', seats: 5, bags: 3, daily: 45 },
  { type: 'SUV', name: 'Ford Edge or similar', seats: 5, bags: 4, daily: 68 },
  { type: 'Minivan', name: 'Chrysler Pacifica or similar', seats: 7, bags: 5, daily: 92 },
];
const companies = ['Roadwell', 'Fernway', 'Ostrado'];
const PAID_AT_BOOKING = 50;

/**
 * Counts from the landing of the first part to the departure of the last one. A started day counts
 * in full, so 50 hours make 3 days, and the minimum is 1. A trip with a single part gets 4 days.
 */
function rentalDays({ fare }: Contract): number {
  const landing = fare.trips[0]!.ListOfFlight.at(-1)!.arrivalDate;
  const leaving = fare.trips.length > 1 ? fare.trips.at(-1)!.ListOfFlight[0]!.departDate : undefined;
  if (!leaving) return 4;
  return Math.max(1, Math.ceil((Date.parse(leaving) - Date.parse(landing)) / 86_400_000));
}

/** Every second car is a net offer, which the agency buys and sells at its own price. */
export function carOffers(contract: Contract) {
  // The seed is the contract's key, so that a car looked up later has the price that was listed.
  // Each model takes one draw in list order, so inserting a model changes the prices of those
  // after it.
  const random = seeded(contract.key);
  const { ratio } = currencyOf(contract.keptSearch.portal);
  const days = rentalDays(contract);
  return models.map(({ type, name, seats, bags, daily }, index) => {
    const rental = cents(daily * days * (0.9 + random.next() * 0.2) * ratio);
    const taxes = cents(rental * 0.18);
    const fee = cents(9 * ratio);
    const TotalCost = cents(rental + taxes + fee);
    // The cap keeps the amount due at the desk from going negative. With a rental of 102 and a
    // ratio of 1, taxes are 18.36 and the total is 129.36: 50 now and 79.36 at the desk.
    const AmountPayableAtBooking = Math.min(TotalCost, cents(PAID_AT_BOOKING * ratio));
    return {
      CarID: `C${contract.XmlId}-${index}`,
      isNet: index % 2 === 1,
      days,
      CarType: {
        TypeName: type,
        Name: name,
        ImageURL: `//content.zentaro.example/cars/${type.toLowerCase()}.png`,
        AllowedPassengerCapacity: seats,
        AllowedLuggageCapacity: bags,
        AirConditioningDescription: 'Air conditioning',
        TransmissionDescription: 'Automatic',
      },
      CompanyDetails: {
        Image: `//content.zentaro.example/carcompanies/${companies[index % companies.length]}.png`,
        RentalDeskLocation: 'In terminal',
      },
      CancellationPolicy: 'Free of charge until 24 hours before pick-up.',
      price: {
        TotalCost,
        RentalSubTotal: rental,
        TotalTaxesAndFees: taxes,
        BookingFee: { Amount: fee },
        SupplierTotal: cents(rental + taxes),
        AmountPayableAtBooking,
        AmountPayableAtRentalDesk: cents(TotalCost - AmountPayableAtBooking),
        TotalInsuranceAmount: 0,
        Insurances: [],
      },
    };
  });
}

/**
 * Gives undefined without an id and for an id that is not among this contract's offers.
 */
export const carOf = (contract: Contract, id: string | undefined) =>
  id ? carOffers(contract).find(({ CarID }) => CarID === id) : undefined;
