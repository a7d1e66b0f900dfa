export { measureAndScroll, scrollToPosition } from '../../common/ui/scrolling';
export { Calendar, type CalendarProps, default } from './Calendar';
export { CalendarBase } from './CalendarBase';
export { getHeaderTitle, getTabText, renderMonthResources } from './calendarTexts';
export { buildCalendar, type DayRecord, type MonthRecord } from './months';
export { WithExtremeSearch } from './WithExtremeSearch';
