import {
  addToDate,
  daysBetween,
  formatDate,
  formatStamp,
  fromStamp,
  isBeyondBookingWindow,
  readDate,
  startOfDay,
  todayStamp,
  toStamp,
} from '../../common/time/dates';

export const dateExtensions = {
  toStamp,
  fromStamp,
  todayStamp,
  formatDate,
  formatStamp,
  readDate,
  startOfDay,
  addToDate,
  daysBetween,
  isBeyondBookingWindow,
};
