import type { BenchLine } from '../line';
import { tripPageTime } from '../tripPage';

const line: BenchLine = {
  name: 'From a press on a trip to its whole page, its data there',
  run: () => tripPageTime('page'),
};
export default line;
