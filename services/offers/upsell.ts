import { cents } from '../money';
import type { Contract } from './contract';
import { kinds } from './kinds';
import type { Trip } from './ways';

const attributeMarks = { F: 'd-check', C: 'd-doller', D: 'd-cross' };

/** Returns the upgrade of one part of a trip, in the format for fares combined from separate tickets. */
function wayUpgrade({ brands, party }: Contract, { ListOfFlight }: Trip) {
  const [first, second] = brands as [Contract['brand'], Contract['brand']];
  const before = new Map(first.attributes.map((one) => [one.Description, one.ServiceType]));
  const [flight] = ListOfFlight;
  return {
    AirlineCode: flight!.AirlineCode,
    AirlineName: flight!.AirlineName,
    DepartureCode: flight!.DepartureAirport,
    ArrivalCode: ListOfFlight.at(-1)!.ArrivalAirport,
    CurrentBrandName: first.name,
    UpgradedBrandName: second.name,
    UpgradePrice: cents(party.seated * (second.price - first.price)),
    AttributesList: second.attributes.map(({ Description, ServiceType }) => ({
      DescriptionName: Description,
      BasicClassName: attributeMarks[before.get(Description)!],
      MainClassName: attributeMarks[ServiceType],
    })),
  };
}

/** Converts descriptions from capitals, since the checkout displays them as they are. */
const readable = (attributes: Contract['brand']['attributes']) =>
  attributes.map((attribute) => {
    const { Description } = attribute;
    return { ...attribute, Description: Description.charAt(0) + Description.slice(1).toLowerCase() };
  });

/** Returns the brands that the fare can be upgraded to, with their extra price for the whole party. */
export function upsellInfo(contract: Contract) {
  const { brands, party, fare, kind, XmlId } = contract;
  const [first, ...upgrades] = brands;
  const codes = new Set(fare.trips.flatMap((trip) => trip.ListOfFlight.map((flight) => flight.AirlineCode)));
  return {
    DefaultCabin: first!.name,
    DefaultCabinAttribute: readable(first!.attributes),
    FareFamilies: upgrades.map(({ name, order, price, attributes }) => ({
      fareFamily: name,
      BrandOrder: order,
      contractId: XmlId * 10 + order,
      DisplayPrice: cents(party.seated * (price - first!.price)),
      Attributes: readable(attributes),
    })),
    UpsellFlightDetails: [...codes].map((AirlineCode) => ({ AirlineCode })),
    ClientUpsellDetails: kind === kinds.brevassa ? fare.trips.map((trip) => wayUpgrade(contract, trip)) : [],
    ShowTaxMessage: false,
  };
}
