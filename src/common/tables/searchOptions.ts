import { numberOptions, type Option } from './option';

const hours = Array.from({ length: 24 }, (_, hour) => {
  const clock = String(hour % 12 || 12).padStart(2, '0');
  const half = hour < 12 ? 'A' : 'P';
  return { hour, value: `${clock}00${half}`, text: `${clock}:00 ${half}M` };
});

/** Every full hour from midnight, as in "0100P" shown as "01:00 PM". */
export const TIME_VALUES: readonly Option<string>[] = hours.map(({ value, text }) => ({ value, text }));

/** Every full hour by its number from 1 (midnight) to 24. */
export const FLYING_TIMES: Readonly<Record<number, { DISPLAY_VALUE: string; VALUE: string }>> =
  Object.fromEntries(
    hours.map(({ hour, text }) => [
      hour + 1,
      { DISPLAY_VALUE: text, VALUE: `${String(hour).padStart(2, '0')}00` },
    ]),
  );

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

/** The first value is a text, as the services expect it; the others are numbers. */
export const options1to17: readonly Option<number | string>[] = [
  { value: '1', text: '1' },
  ...numberOptions(2, 17),
];

const notChosen: Option<number> = { value: 0, text: '...' };
export const options2to11 = [notChosen, ...numberOptions(2, 11)];
export const options2to15 = [notChosen, ...numberOptions(2, 15)];
