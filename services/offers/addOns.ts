import { currencyOf } from '../data/currencies';
import { cents } from '../money';
import type { Contract } from './contract';

const services = {
  Insurance: { code: 10, price: 20, isRedeemable: false },
  TravelAssistClassic: { code: 45, price: 9.95, isRedeemable: true },
  FlexibleTicket: { code: 230, price: 24, isRedeemable: true },
  PriceDrop: { code: 80, price: 12, isRedeemable: false },
  SupportPackagePremium: { code: 205, price: 15, isRedeemable: true },
  SupportPackagePlatinum: { code: 215, price: 25, isRedeemable: true },
  CancelAnytime: { code: 89, price: 42, isRedeemable: false },
} as const;
type ServiceType = keyof typeof services;
const isService = (type: string): type is ServiceType => type in services;

/** All add-ons that the checkout may offer. The last one is free and only has a tile, but no record and no price. */
export const optionalServiceList: string[] = [...Object.keys(services), 'Ondrevo'];

const PROVINCIAL_TAX = 0.13;

/** Returns the add-ons of the given types, priced for a billing address in that country. */
export function addOnsOf(contract: Contract, types: string[], country: string) {
  const { party, keptSearch, XmlId, price } = contract;
  const { ratio } = currencyOf(keptSearch.portal);
  const everyone = party.seated + party.lapInfants;
  return types.filter(isService).map((ServiceType) => {
    const { code, price: each, isRedeemable } = services[ServiceType];
    const DisplayAmount = cents(each * ratio);
    // Lap infants need no travel assistance.
    const TotalAmount = cents(
      DisplayAmount * (ServiceType === 'TravelAssistClassic' ? party.seated : everyone),
    );
    const isTaxed = ServiceType === 'Insurance' && country === 'CA';
    const TotalProvincialTaxes = isTaxed ? cents(TotalAmount * PROVINCIAL_TAX) : 0;
    return {
      ServiceType: ServiceType as string,
      ServiceTypeCode: code as number,
      Selected: false,
      DisplayAmount,
      TotalAmount,
      TotalProvincialTaxes,
      BookingPriceDetails: { ServiceType, TotalAmount, TotalProvincialTaxes },
      MaxRedemptionAmount: TotalAmount,
      IsRedemptionAllowed: isRedeemable as boolean,
      Details:
        ServiceType === 'CancelAnytime'
          ? {
              OrderId: 500_000 + XmlId,
              TotalTicketPrice: price.flightCost,
              TotalRefundableAmount: cents(price.flightCost * 0.8),
            }
          : undefined,
    };
  });
}

export type AddOn = ReturnType<typeof addOnsOf>[number];

/** Returns the add-ons that the traveller last saw. */
export const offeredAddOns = (contract: Contract): AddOn[] =>
  addOnsOf(contract, contract.kept.addOns, contract.kept.billing.country);

/** Returns the protection against missed connections. Nonstop trips need none. */
export function protectionOf({ fare, party, keptSearch, XmlId }: Contract) {
  if (fare.trips.every((trip) => trip.stops === 0)) return [];
  const each = cents(9.5 * currencyOf(keptSearch.portal).ratio);
  return [{ ServiceID: `CP-${XmlId}`, IsSelected: false, PriceData: { Amount: cents(each * party.seated) } }];
}
