/*
 * Holds the add-on drawings that the icon components look up by name. Each is created once, when
 * the module loads, by `brandIcon` from SVG path data; `travelAssist` and `insurance` also pass a
 * path in its `second` option.
 */
import { brandIcon } from '../../kit/brandIcon';
import { HEADSET } from '../../kit/tripIcons';

/**
 * The outline is closed with `Z`, so more strokes can be appended as text as long as they begin
 * with an absolute `M`.
 */
const SHIELD = 'M12 3L20 6V11.5C20 16.3 16.7 19.7 12 21C7.3 19.7 4 16.3 4 11.5V6Z';
const PROTECTION = `${SHIELD}M12 8V15M8.5 11.5H15.5`;
/**
 * The canopy is half an ellipse from x 3 to x 21 at y 13. Its height of 8.5 puts the top at y 4.5,
 * just where the tip's stroke from y 3 ends.
 */
const INSURANCE =
  'M12 3V4.5M3 13A9 8.5 0 0 1 21 13ZM12 13V18.5A2 2 0 0 0 16 18.5M8 13C8 9 10 6 12 4.5C14 6 16 9 16 13';

export const addOnPictures = {
  travelAssist: brandIcon(HEADSET, { second: PROTECTION }),
  /** `travelAssist` on the newer cards, where both brands show the headset. */
  newerTravelAssist: brandIcon(HEADSET),
  insurance: brandIcon(INSURANCE, { second: PROTECTION }),
  bagProtection: brandIcon('M5 8H19V20H5ZM9 8V4.5H15V8M9 14L11.3 16.3L15.5 12'),
  seatAssist: brandIcon('M6 3H10L12 12H17V16H8.5ZM8 16V20M16 16V20M15 3V8M12.5 5.5H17.5'),
  checkIn: brandIcon('M3 6H21V10A2 2 0 0 0 21 14V18H3V14A2 2 0 0 0 3 10ZM8 12L11 15L16 9.5'),
  cancelAnytime: brandIcon('M4 5.5H20V20H4ZM4 10H20M8.5 3V7M15.5 3V7M9.5 12.8L14.5 17.2M14.5 12.8L9.5 17.2'),
  connection: brandIcon(
    'M5.5 15A2.5 2.5 0 1 0 5.5 20A2.5 2.5 0 1 0 5.5 15M18.5 15A2.5 2.5 0 1 0 18.5 20A2.5 2.5 0 1 0 18.5 15M8 17.5H16M5.5 12C7 6 17 6 18.5 12M15.5 10.5L18.7 12.2L20.3 9',
  ),
  other: brandIcon('M12 3A9 9 0 1 0 12 21A9 9 0 1 0 12 3M12 8V16M8 12H16'),
  hotelInsurance: brandIcon(
    'M4 21V4H14V9M7 8H11M7 12H9M7 16H9M16.5 11L21 12.7V16C21 18.6 19 20.4 16.5 21C14 20.4 12 18.6 12 16V12.7Z',
  ),
  carInsurance: brandIcon(
    'M3 12L5 6H15L17 9.5M3 12V18H5.5V16H10M3 12H11M6 14H6.1M16.5 11L21 12.7V16C21 18.6 19 20.4 16.5 21C14 20.4 12 18.6 12 16V12.7Z',
  ),
  esim: brandIcon('M6 3H14L19 8V21H6ZM9 11H16V18H9ZM12.5 11V18M9 14.5H16'),
  delay: brandIcon('M12 3.5A8.5 8.5 0 1 0 12 20.5A8.5 8.5 0 1 0 12 3.5M12 7V12.5L15.5 14.5'),
  flightWatch: brandIcon(
    'M21 14.5V12.7L13.5 8.5V4.5A1.5 1.5 0 0 0 10.5 4.5V8.5L3 12.7V14.5L10.5 12.7V17.5L8.5 19V20.5L12 19.5L15.5 20.5V19L13.5 17.5V12.7Z',
  ),
  support: brandIcon(
    `${HEADSET}M12 8.5L13 10.7L15.2 11L13.6 12.6L14 15L12 13.8L10 15L10.4 12.6L8.8 11L11 10.7Z`,
  ),
  flexibleTicket: brandIcon(
    'M3 7H21V10.5A1.7 1.7 0 0 0 21 13.8V17H3V13.8A1.7 1.7 0 0 0 3 10.5ZM8 10.5H15.5L13.5 8.8M16 13.5H8.5L10.5 15.2',
  ),
  bundle: brandIcon(
    'M4 9H20V13H4ZM5.5 13V20.5H18.5V13M12 9V20.5M12 9C8 9 7 7.5 7.5 5.5C8.5 3.5 11.5 5 12 9C12.5 5 15.5 3.5 16.5 5.5C17 7.5 16 9 12 9',
  ),
};
/**
 * Taken from the table's keys, so a misspelt picture name fails type checking. Annotating the
 * table as a record of strings would lose the exact names.
 */
export type AddOnPicture = keyof typeof addOnPictures;
