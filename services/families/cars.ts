import { carOf, carOffers } from '../offers/cars';
import { type Contract, findContract } from '../offers/contract';
import { route, type ServiceRequest, type ServiceState } from '../router';

type CarSearch = Partial<
  Record<
    | 'PickupLocationComponent'
    | 'PickupLocation'
    | 'DropoffLocationComponent'
    | 'DropoffLocation'
    | 'PickupDateTime'
    | 'DropOffDateTime'
    | 'ConversationId',
    string
  >
>;

/** A header contains the contract's key and id, joined by "-". */
function contractOfCar(
  request: Pick<ServiceRequest, 'headers' | 'complain'>,
  state: ServiceState,
): Contract | undefined {
  const [key = '', id] = (request.headers.conversationkey ?? '').split('-');
  const contract = findContract(key, request, state);
  if (Number(id) !== contract?.XmlId) request.complain(`no flight has the conversation "${key}-${id}"`);
  return contract;
}

/** Formats a local time some minutes before or after a flight, as "02/21/2025 10:21 PM". */
function formatRentalTime(time: string, minutes: number): string {
  const date = new Date(Date.parse(`${time.slice(0, 16)}Z`) + minutes * 60_000);
  const [day, clock] = [date.toISOString().slice(0, 10).split('-'), date.toISOString().slice(11, 16)];
  const hour = Number(clock.slice(0, 2));
  const written = `${String(hour % 12 || 12).padStart(2, '0')}${clock.slice(2)} ${hour < 12 ? 'AM' : 'PM'}`;
  return `${day[1]}/${day[2]}/${day[0]} ${written}`;
}

/**
 * Checks that the car is picked up where the traveller lands, half an hour later, and returned where they depart, half
 * an hour before.
 */
function checkSearch({ fare }: Contract, { body, headers, complain }: ServiceRequest<CarSearch>): void {
  const landing = fare.trips[0]!.ListOfFlight.at(-1)!;
  const leaving = fare.trips.at(-1)!.ListOfFlight[0]!;
  const right: CarSearch = {
    PickupLocationComponent: landing.ArrivalAirport,
    PickupDateTime: formatRentalTime(landing.arrivalDate, 30),
    DropoffLocationComponent: leaving.DepartureAirport,
    DropOffDateTime: formatRentalTime(leaving.departDate, -30),
    ConversationId: headers.conversationkey,
  };
  for (const field of Object.keys(right) as (keyof CarSearch)[]) {
    if (body[field] !== right[field]) complain(`${field} is ${right[field]}, not ${body[field]}`);
  }
}

/** Checks that the request asks for cars as an addition to a flight, and names the portal and the user. */
function checkAsker({
  headers,
  query,
  complain,
}: Pick<ServiceRequest, 'headers' | 'query' | 'complain'>): void {
  if (headers.bookingsource !== '4' || query.Source !== 'trip_attach')
    complain('bookingsource must be 4 and Source must be trip_attach');
  if (!headers.portalid || !headers.uid) complain('the header portalid or uid is missing');
}

const placeName = (place = '') => place.replace(/^[A-Z]{3}-?/, '');

const path = '/tavo/api/car';

route<CarSearch>('POST', `${path}/getdeals`, (request, state) => {
  const contract = contractOfCar(request, state);
  const { body } = request;
  checkAsker(request);
  if (contract) checkSearch(contract, request);
  const offers = contract && !request.hasCase('noCars') ? carOffers(contract) : [];
  return {
    SearchDetail: {
      PickUpLocationCode: body.PickupLocationComponent,
      PickUpLocationName: placeName(body.PickupLocation),
      DropOffLocationCode: body.DropoffLocationComponent,
      DropOffLocationName: placeName(body.DropoffLocation),
      PickUpDateTime: body.PickupDateTime,
      DropOffDateTime: body.DropOffDateTime,
    },
    CarAvails: offers.map(({ CarID, CarType, CompanyDetails, CancellationPolicy, price }) => ({
      CarID,
      CarType,
      CompanyDetails,
      CancellationPolicy,
      CarPriceSpecification: { TotalCost: price.TotalCost },
    })),
  };
});

route<{ CarID?: string }>('POST', `${path}/VerifyCar`, (request, state) => {
  const contract = contractOfCar(request, state);
  const ConversationID = request.headers.conversationkey;
  const car = contract && carOf(contract, request.body.CarID);
  checkAsker(request);
  if (contract && !car) request.complain(`the car "${request.body.CarID}" was never offered`);
  const goneCase = request.cases.find(({ name }) => name === 'carGone');
  if (!car || (goneCase && car.CarID.endsWith(goneCase.value))) {
    return { Message: 'This car is no longer available.', ConversationID, IsVerificationCompleted: true };
  }
  contract.kept.car = car.CarID;
  return {
    Message: '',
    ConversationID,
    SearchID: `S-${contract.sid}`,
    IsVerificationCompleted: true,
    ResponseStatus: 'Success',
    CarDetails: {
      CarId: car.CarID,
      CanSellInsurance: false,
      SpecialEquipment: [],
      CarSpecification: {
        IsNetCar: car.isNet,
        RentalDays: { Day: car.days },
        CancellationPolicy: car.CancellationPolicy,
      },
      CarBillingDetail: { PriceDetail: { CarPriceSpecification: car.price } },
    },
  };
});
