/*
 * Checks and keeps the travellers of a fare before payment, and tells whether a changed party or
 * children alone can take it. Each route first finds the contract that the request refers to.
 * Saving compares the travellers with the party of the contract's search and puts them in
 * `contract.kept`, where the payment page looks for them later. A changed party instead gets a new
 * search and a new key to the same fare, and the contract itself keeps its party.
 */
import type { Complain } from '../bookings/checkPayment';
import { needsPassport } from '../bookings/paxData';
import { type Contract, contractOf } from '../offers/contract';
import { keyOf } from '../offers/fares';
import { startSearch } from '../offers/searches';
import { paxTypes, travellersOf } from '../offers/travellers';
import { route } from '../router';

const path = '/airpaymentapi/api/pax';

type Pax = {
  Order?: number;
  Type?: string;
  FirstName?: string;
  LastName?: string;
  BirthDate?: string | null;
  PassportDetails?: { Number?: string } | null;
};

/** `birthDate` has the format "MM/DD/YYYY". */
function ageAt(day: string, birthDate: string): number {
  const [month = 0, date = 0, year = 0] = birthDate.split('/').map(Number);
  const [flightYear = 0, flightMonth = 0, flightDate = 0] = day.slice(0, 10).split('-').map(Number);
  // Compares month and day as numbers. Someone born on 06/15/2010 is 2024 - 2010 - 1 = 13 on
  // 2024-06-14 and 14 one day later.
  const hadBirthday = flightMonth > month || (flightMonth === month && flightDate >= date);
  return flightYear - year - (hadBirthday ? 0 : 1);
}

function checkTravellers(contract: Contract, paxinfo: Pax[], complain: Complain): void {
  const expectedTravellers = travellersOf(contract.search);
  // The position counts too: the travellers must come in the sequence that `travellersOf` returns,
  // each with the same type and order number.
  const isParty =
    paxinfo.length === expectedTravellers.length &&
    expectedTravellers.every(
      ({ Type, Order }, index) => paxinfo[index]?.Type === Type && paxinfo[index]?.Order === Order,
    );
  if (!isParty)
    complain(
      `the travellers are not those of the fare: ${expectedTravellers.map(({ Type }) => Type).join()}`,
    );
  const { trips } = contract.fare;
  // Takes the first flight of the first and of the last trip, so `last` is the day the last trip
  // departs, not the day it arrives. For a one-way fare both are the same day.
  const [first, last] = [trips[0]!, trips.at(-1)!].map(({ ListOfFlight }) => ListOfFlight[0]!.departDate);
  for (const { Order, Type, FirstName, LastName, BirthDate, PassportDetails } of paxinfo) {
    if (!FirstName || !LastName) complain(`traveller ${Order} has no name`);
    // An unknown type finds no band and so fails the age check, just like a missing birth date.
    const band = paxTypes.find(({ type }) => type === Type);
    // The traveller must be old enough on the first day of travel and still young enough on the last.
    const fits =
      BirthDate && band && ageAt(first!, BirthDate) >= band.minAge && ageAt(last!, BirthDate) < band.maxAge;
    if (!fits) {
      complain(`traveller ${Order}, ${Type}, cannot be born on ${BirthDate}`);
    }
    if (needsPassport(contract) && !PassportDetails?.Number) complain(`traveller ${Order} has no passport`);
  }
}

/** Unaccompanied children may fly only nonstop and not with low-cost airlines. */
const takesMinors = ({ fare }: Contract) =>
  !fare.IsLCCContract && fare.trips.every((trip) => trip.stops === 0);

type SavePax = { paxinfo?: Pax[]; cubaDestinationDetail?: unknown; isUmnrBooking?: boolean };
route<SavePax>('POST', `${path}/savepax`, (request, state) => {
  const { paxinfo = [], cubaDestinationDetail, isUmnrBooking = false } = request.body;
  const contract = contractOf(request, state);
  if (!contract) {
    request.complain('travellers of an unknown contract');
    return {};
  }
  checkTravellers(contract, paxinfo, request.complain);
  if (isUmnrBooking && !takesMinors(contract)) request.complain('this fare does not take minors alone');
  // Merges into `kept` instead of replacing it, so that other choices stored there, such as the
  // brand, survive. Fields absent from the request overwrite earlier values with their defaults.
  Object.assign(contract.kept, { paxinfo, cubaDestinationDetail, isUmnrBooking });
  return {};
});

type NewParty = {
  Travelers?: {
    adults?: number;
    seniors?: number;
    child?: number;
    infantsOnLap?: number;
    infantsOnSeat?: number;
    childAge?: (number | string)[] | null;
  };
};
route<NewParty>('POST', `${path}/verifypaxavailability`, (request, state) => {
  const contract = contractOf(request, state);
  const { Travelers = {} } = request.body;
  // An unknown contract is answered in the same way as a refused party.
  if (!contract || request.hasCase('partyRefused')) return { Data: { VerificationStatus: 'SOLDOUT' } };
  const { adults = 0, seniors = 0, child = 0, infantsOnLap = 0, infantsOnSeat = 0, childAge } = Travelers;
  // The counts may arrive as text, hence the conversions. Ages beyond the number of children are
  // dropped: two children with the ages 5, 7 and 0 leave "5" and "7".
  const party = {
    adults: Number(adults),
    seniors: Number(seniors),
    children: Number(child),
    lapInfants: Number(infantsOnLap),
    seatInfants: Number(infantsOnSeat),
    childAge: (childAge ?? []).slice(0, Number(child)).map(String),
  };
  // The fares of a search do not depend on its party, so the new search contains the same fare.
  const sid = startSearch({ ...contract.search, ...party }, state, contract.keptSearch.soldOut);
  // The key joins the new search to the unchanged `XmlId`, so the app must continue with this key
  // to get the new party.
  return {
    Data: {
      VerificationStatus: 'SUCCESS',
      ContractLocatorKey: keyOf(sid, contract.XmlId),
      XmlId: contract.XmlId,
    },
  };
});

// A contract that is not found counts as not bookable. Otherwise the answer follows the same rule
// that `savepax` applies to children alone.
route('POST', `${path}/getumnrresponse`, (request, state) => {
  const contract = contractOf(request, state);
  return {
    Data: {
      IsContractBookable: !request.hasCase('minorsRefused') && Boolean(contract && takesMinors(contract)),
    },
  };
});
