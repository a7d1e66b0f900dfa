import type { BenchLine } from '../line';
import { longestWaitForTrips } from '../tripList';

const line: BenchLine = {
  name: 'Longest wait while 60 trips move by',
  run: () => longestWaitForTrips('cards'),
};
export default line;
