import { numberOptions, type Option, textOptions } from './option';

export const hotelRating: readonly Option<number>[] = [
  { value: 0, text: 'Any' },
  { value: 1, text: '1 Star' },
  ...numberOptions(2, 5).map(({ value, text }) => ({ value, text: `${text} Stars` })),
];

export const defaultCarSeg = {
  from: null,
  fromText: null,
  to: '',
  toText: '',
  pickUpDate: '',
  pickUpTime: '1200A',
  dropOffDate: '',
  dropOffTime: '1200A',
  carCompany: 'Default',
  carType: 'Default',
  sameDropOff: true,
};

export const defaultHotelSeg = {
  destination: null,
  destinationText: null,
  checkin: null,
  checkout: null,
  hotelName: '',
  hotelCode: '',
  rating: '',
};

export const defaultRoomSeg = { room: 1, adult: 1, children: 0 };

export const options0to4 = numberOptions(0, 4);
export const options0to5 = numberOptions(0, 5);
export const options0to6 = numberOptions(0, 6);
export const options0to8 = numberOptions(0, 8);
export const options0to9 = numberOptions(0, 9);
export const options1to3 = numberOptions(1, 3);
export const options1to6 = numberOptions(1, 6);
export const options1to8 = numberOptions(1, 8);

const notChosen: Option<number> = { value: 0, text: '...' };
export const options2to11 = [notChosen, ...numberOptions(2, 11)];
export const options2to15 = [notChosen, ...numberOptions(2, 15)];

export const GENDER_OPTIONS: readonly Option<number>[] = [
  { value: 0, text: 'Select *' },
  { value: 1, text: 'Male' },
  { value: 2, text: 'Female' },
];

export const TITLE_OPTIONS = textOptions('Title', 'Mr', 'Mrs', 'Miss', 'Ms', 'Dr', 'Rev');
export const TITLE_CHILDOPT = textOptions('Title', 'Mstr', 'Miss');

export const SEAT_OPTIONS: readonly Option<string>[] = [
  { value: 'ANY', text: 'Any seat' },
  { value: 'NOSMOKINGAISLESEAT', text: 'Aisle Seat' },
  { value: 'NOSMOKINGWINDOWSEAT', text: 'Window Seat' },
];

export const SEAT_TYPE_BENEFITS = { PS: '2', MCE: '3' } as const;

export const ROW_LOCATION = { Front: 0, Middle: 1, Rear: 2, Unknown: 3 } as const;

export const FACILITY_TYPE = {
  Unknown: 16,
  ExitDoor: 7,
  Bar: 4,
  EmergencyExit: 8,
  Galley: 9,
  StairsToUpperDeck: 14,
  Lavatory: 10,
} as const;

export const PAID_SEAT_TYPE = {
  NONE: 0,
  PAIDSEAT: 1,
  PREFFEREDSEAT: 2,
  MAINCABINEXTRAPAIDSEAT: 3,
  TANGOADVANCEDSEAT: 4,
} as const;
