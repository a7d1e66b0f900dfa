/*
 * Collects the icons of the listing screen as SVG path data and makes from them one `Drawing`
 * component, which picks a path by its `name`. Callers may pass a `size`, as the summary does with
 * 16 and 18.
 */
import { drawingSet } from '../../../common/ui/drawingSet';

/**
 * The coordinates of each path stay between 0 and 24, so a new path on another scale would not
 * match its neighbours. `bellOutline` repeats the path of `bell` and adds an inner contour; a
 * change to the bell's shape belongs in both.
 */
const drawings = {
  previous: 'M15.4 7.4L14 6l-6 6 6 6 1.4-1.4-4.6-4.6z',
  next: 'M8.6 16.6L10 18l6-6-6-6-1.4 1.4 4.6 4.6z',
  up: 'M12 5l-7 7 1.4 1.4 4.6-4.6V20h2V8.8l4.6 4.6L19 12z',
  bell: 'M12 22a2 2 0 0 0 2-2h-4a2 2 0 0 0 2 2zm6-6v-5c0-3.1-1.6-5.6-4.5-6.3V4a1.5 1.5 0 0 0-3 0v.7C7.6 5.4 6 7.9 6 11v5l-2 2v1h16v-1z',
  bellOutline:
    'M12 22a2 2 0 0 0 2-2h-4a2 2 0 0 0 2 2zm6-6v-5c0-3.1-1.6-5.6-4.5-6.3V4a1.5 1.5 0 0 0-3 0v.7C7.6 5.4 6 7.9 6 11v5l-2 2v1h16v-1zm-2 1H8v-6c0-2.5 1.5-4.5 4-4.5s4 2 4 4.5z',
  traveller: 'M12 12a4 4 0 1 0 0-8 4 4 0 0 0 0 8zm0 2c-2.7 0-8 1.3-8 4v2h16v-2c0-2.7-5.3-4-8-4z',
  oneWay: 'M14 6l-1.4 1.4L16.2 11H3v2h13.2l-3.6 3.6L14 18l6-6z',
  roundTrip:
    'M7 7.5h10.2L14.6 5 16 3.5 21 8.5l-5 5-1.4-1.5 2.6-2.5H7zM17 16.5H6.8L9.4 19 8 20.5 3 15.5l5-5 1.4 1.5-2.6 2.5H17z',
  back: 'M20 11H7.8l5.6-5.6L12 4l-8 8 8 8 1.4-1.4L7.8 13H20z',
  chat: 'M20 2H4a2 2 0 0 0-2 2v18l4-4h14a2 2 0 0 0 2-2V4a2 2 0 0 0-2-2zM6 9h12v2H6zm8 5H6v-2h8zm4-6H6V6h12z',
  menu: 'M3 18h18v-2H3zm0-5h18v-2H3zm0-7v2h18V6z',
  depart:
    'M2.5 19h19v2h-19zM22 9.6a1.5 1.5 0 0 0-1.8-1L14.9 10 8 3.6l-1.9.5 4.1 7.2-5 1.3-1.9-1.5-1.5.4 2.6 4.5L21 11.5c.8-.2 1.3-1.1 1-1.9z',
  arrive:
    'M2.5 19h19v2h-19zM4.7 14.3l15.2 4.1a1.5 1.5 0 0 0 .8-2.9l-5.3-1.4L12.7 5l-1.9-.5v8.3l-5-1.3-.9-2.3-1.5-.4z',
  calendar:
    'M19 4h-1V2h-2v2H8V2H6v2H5a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h14a2 2 0 0 0 2-2V6a2 2 0 0 0-2-2zm0 16H5V10h14z',
} as const;

/**
 * Follows the keys above, so renaming or removing a drawing fails to compile wherever its name is
 * still used.
 */
export type DrawingName = keyof typeof drawings;

export const Drawing = drawingSet(drawings, 24, 'white');
