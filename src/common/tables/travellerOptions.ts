import { type Option, sameText } from './option';

export const GENDER_OPTIONS: readonly Option<number>[] = [
  { value: 0, text: 'Select *' },
  { value: 1, text: 'Male' },
  { value: 2, text: 'Female' },
];

export const TITLE_OPTIONS = sameText('Title', 'Mr', 'Mrs', 'Miss', 'Ms', 'Dr', 'Rev');
export const TITLE_CHILDOPT = sameText('Title', 'Mstr', 'Miss');

export const SEAT_OPTIONS: readonly Option<string>[] = [
  { value: 'ANY', text: 'Any seat' },
  { value: 'NOSMOKINGAISLESEAT', text: 'Aisle Seat' },
  { value: 'NOSMOKINGWINDOWSEAT', text: 'Window Seat' },
];

export const SPECIALSERVICE_OPTIONS: readonly Option<string>[] = [
  { value: 'NOSPECIALSERVICENEEDED', text: 'No Special Service Requested' },
  { value: 'BLINDPASSENGER', text: 'Blind Passenger' },
  { value: 'BASSINETFORINFANT', text: 'Bassinet for Infant ' },
  { value: 'DEAFPASSENGER', text: 'Deaf Passenger' },
  { value: 'STRETCHERASSISTANCE', text: 'Stretcher Assistance' },
  {
    value: 'WHEELCHAIRMUSTBECARRIED',
    text: 'Wheelchair - Cannot walk up stairs nor to the seat. Must be carried.',
  },
  { value: 'WHEELCHAIRCANWALKUPSTAIRS', text: 'Wheelchair - Can walk up stairs and to the seat' },
  {
    value: 'WHEELCHAIRCANWALKTOSEAT',
    text: 'Wheelchair - Cannot walk up stairs but is able to walk to the seat',
  },
];
