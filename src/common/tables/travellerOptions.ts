/*
 * Lists the special services a traveller can request as form options, each pairing a fixed code
 * with an English text.
 */
import type { Option } from './option';

/**
 * The wheelchair entries differ in what the traveller can manage: neither stairs nor seat, both,
 * or only the seat.
 */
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
