import type { BenchLine } from '../line';
import { longestWaitForTrips } from '../tripList';

const line: BenchLine = {
  name: 'The same trips in a plain list',
  run: () => longestWaitForTrips('texts'),
};
export default line;
