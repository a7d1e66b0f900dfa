import { longestWait } from '../fareList';
import type { BenchLine } from '../line';

const line: BenchLine = {
  name: 'Longest wait while the 300 cards move by',
  run: () => longestWait('cards'),
};
export default line;
