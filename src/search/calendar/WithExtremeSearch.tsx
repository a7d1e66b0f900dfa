import Calendar, { type CalendarProps } from './Calendar';

type WithExtremeSearchProps = CalendarProps & {
  /** Fares of single days are wanted. */
  loadExtremeSearch?: boolean;
};

/** The calendar with the lowest fare of each day, for searches that offer them. */
export function WithExtremeSearch({ loadExtremeSearch, fares, ...calendar }: WithExtremeSearchProps) {
  return <Calendar {...calendar} fares={loadExtremeSearch ? fares : undefined} />;
}
