import { carOf, carOffers } from '../cars';
import { type Contract, findContract } from '../contract';
import { route, type ServiceRequest, type ServiceState } from '../router';

type CarSearch = Partial<
  Record<
    | 'PickupLocationComponent'
    | 'PickupLocation'
    | 'DropoffLocationComponent'
    | 'DropoffLocation'
    | 'PickupDateTime'
    | 'DropOffDateTime',
    string
  >
>;

/** The contract of a car call: its key and its id stand in a header, joined by "-". */
function contractOfCar(
  request: Pick<ServiceRequest, 'headers' | 'complain'>,
  state: ServiceState,
): Contract | undefined {
  const [key = '', id] = (request.headers.conversationkey ?? '').split('-');
  const contract = findContract(key, request, state);
  if (Number(id) !== contract?.XmlId) request.complain(`no flight has the conversation "${key}-${id}"`);
  return contract;
}

const placeName = (place = '') => place.replace(/^[A-Z]{3}-?/, '');

for (const path of ['/tavo/api/car', '/api/car']) {
  route<CarSearch>('POST', `${path}/getdeals`, (request, state) => {
    const contract = contractOfCar(request, state);
    const { body } = request;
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
    if (!car || request.hasCase('carGone')) {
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
}
